import { settings } from './settings'

/** Where the backend serves the app's own pictures. */
export const pictureBase = `${settings.host}/wxapp`

/** The address of a picture whose path begins "/static/". */
export const picture = (path: string) => pictureBase + path
