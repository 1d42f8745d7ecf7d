/** Everything that a place of its own may want to set. Each value comes from the environment of the build. */
const env = import.meta.env

export const settings = {
  /** Origin of the backend. The app talks to the place it came from unless told otherwise. */
  host: (env.VITE_HOST as string | undefined) ?? location.origin,
  /** Key of the map web service, 32 hexadecimal digits. */
  mapKey: (env.VITE_MAP_KEY as string | undefined) ?? '0'.repeat(32),
  /** Which phone the app behaves for. A browser that is no iPhone's counts as Android. */
  platform: (env.VITE_PLATFORM ?? (/iPhone|iPad/.test(navigator.userAgent) ? 'ios' : 'android')) as
    'android' | 'ios',
}
