/*
 * Keeps a password as salt and scrypt hash, joined by a colon, and checks a password by hashing it
 * again with that salt.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'

export function hashPassword(password: string, salt = randomBytes(16).toString('hex')) {
  return `${salt}:${scryptSync(password, salt, 32).toString('hex')}`
}

export function isPassword(password: string, hashed: string) {
  const [salt, hash] = hashed.split(':')
  if (!salt || !hash) return false
  // timingSafeEqual throws on unequal lengths; hashPassword stores 32 bytes as well.
  return timingSafeEqual(scryptSync(password, salt, 32), Buffer.from(hash, 'hex'))
}
