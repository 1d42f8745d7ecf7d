/** Everything that a place of its own may want to set. Each value comes from the environment of the build. */
const env = import.meta.env

const host = (env.VITE_HOST as string | undefined) ?? location.origin

export const settings = {
  /** Origin of the backend. The app talks to the place it came from unless told otherwise. */
  host,
  /** Where the map web service is. */
  mapHost: (env.VITE_MAP_HOST as string | undefined) ?? `${host}/outside/map`,
  /** Key of the map web service, 32 hexadecimal digits. */
  mapKey: (env.VITE_MAP_KEY as string | undefined) ?? '0'.repeat(32),
  /** The pieces that maps are put together from, by `{z}`, `{x}` and `{y}`. */
  mapTiles: (env.VITE_MAP_TILES as string | undefined) ?? `${host}/outside/map/tile?z={z}&x={x}&y={y}`,
  /** The service that marks places on a map with pictures, and its key. */
  peopleMapHost: (env.VITE_PEOPLE_MAP_HOST as string | undefined) ?? `${host}/outside/people-map`,
  peopleMapKey: (env.VITE_PEOPLE_MAP_KEY as string | undefined) ?? '0'.repeat(32),
  /** Which phone the app behaves for. A browser that is no iPhone's counts as Android. */
  platform: (env.VITE_PLATFORM ?? (/iPhone|iPad/.test(navigator.userAgent) ? 'ios' : 'android')) as
    'android' | 'ios',
  /** Where a browser stands that can't find its place itself: latitude and longitude, WGS-84. */
  position: ((env.VITE_POSITION as string | undefined) ?? '24.4825,118.0843').split(',').map(Number) as [
    number,
    number,
  ],
  /** What a card in a WeChat chat opens: the account of the mini-program, and the page for where it can't open. */
  miniProgram: {
    account: (env.VITE_MINI_PROGRAM as string | undefined) ?? 'gh_000000000000',
    url: (env.VITE_WEB_PAGE as string | undefined) || host,
  },
  /** The app's id on WeChat's open platform, and the link by which WeChat opens it. A phone uses WeChat with both. */
  wechatApp: (env.VITE_WECHAT_APP as string | undefined) ?? 'wx0000000000000000',
  wechatLink: env.VITE_WECHAT_LINK as string | undefined,
  /** The number of the merchant that users pay there, and that pays them. */
  merchant: (env.VITE_MERCHANT as string | undefined) ?? '1000000000',
  /** Whether the App Store sells packages for the balance. */
  appStore: !!env.VITE_APP_STORE,
  /** Phone number of the customer service. */
  servicePhone: (env.VITE_SERVICE_PHONE as string | undefined) ?? '400-000-0001',
  /** Number that the site is registered under. */
  registration: (env.VITE_REGISTRATION as string | undefined) ?? '闽ICP备00000001号',
}
