/*
 * Compares what the backend answers during the tests with the forms that were read from the
 * contract's types. A hook looks at each successful answer of a known path, `faults` walks value
 * and form side by side, and what it finds gathers in one shared set. That set is judged and
 * emptied after each test.
 */
import { readFileSync } from 'node:fs'
import { successCode, type ApiAnswer } from '@contract'
import type { FastifyInstance } from 'fastify'
import { afterEach, expect } from 'vitest'
import { file, type Contract } from './read'

const { forms, paths } = JSON.parse(readFileSync(file, 'utf8')) as Contract

/** What of a value isn't as its form has it. */
function faults(value: unknown, place: number, at: string): string[] {
  const form = forms[place]!
  if (form === 'any') return []
  // A field that is undefined counts as null here too.
  if (form === 'null') return value == null ? [] : [`${at} isn't null`]
  if (typeof form === 'string') return typeof value === form ? [] : [`${at} isn't a ${form}`]
  if ('is' in form) return value === form.is ? [] : [`${at} isn't ${form.is}`]
  if ('oneOf' in form) {
    const each = form.oneOf.map((one) => faults(value, one, at))
    // The alternative with the fewest faults speaks for the union: one that fits has none and
    // wins, otherwise the nearest miss is reported.
    return each.sort((one, other) => one.length - other.length)[0]!
  }
  if ('rows' in form)
    return Array.isArray(value)
      ? value.flatMap((row) => faults(row, form.rows, `${at}[]`))
      : [`${at} isn't a list`]
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return [`${at} isn't a record`]
  if ('each' in form)
    return Object.entries(value).flatMap(([name, field]) => faults(field, form.each, `${at}.${name}`))
  const more = Object.keys(value).filter((name) => !Object.hasOwn(form.fields, name))
  return [
    ...more.map((name) => `${at}.${name} isn't in the contract`),
    ...Object.entries(form.fields).flatMap(([name, { form, optional, beyond }]) => {
      const field = (value as Record<string, unknown>)[name]
      // This comes before the form is looked at, so a field that may be null still has to be there
      // unless it is optional.
      if (field === undefined) return optional ? [] : [`${at}.${name} is missing`]
      return beyond
        ? [`${at}.${name} is more than the backend promises`]
        : faults(field, form, `${at}.${name}`)
    }),
  ]
}

const found = new Set<string>()
afterEach(() => {
  const all = [...found]
  // Emptied before the check, since a failing expect throws and the next test would inherit these
  // faults.
  found.clear()
  expect(all, 'The backend answers what contract/ says, no field more or less').toEqual([])
})

/** Holds every answer of a backend against its type in the contract. */
export function holdToContract(server: FastifyInstance) {
  server.addHook('preSerialization', async ({ params }, _reply, answer) => {
    const path = `/${(params as { '*'?: string })['*']}`
    const { code, data } = answer as ApiAnswer
    if (path in paths && code === successCode(path))
      for (const fault of faults(data, paths[path]!, path)) found.add(fault)
    return answer
  })
}
