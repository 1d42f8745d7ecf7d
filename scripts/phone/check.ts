/*
 * Reads the environment and ends with exit code 1 at the first group of problems that blocks a
 * build. Advised settings are only reported. Required ones are gathered with those for WeChat, so
 * one run lists them together. Forms are tested last, when the required values are known to be
 * there.
 */
import { nodePackages } from './node'
import { missingForWeChat } from './wechat'

// Names what a build for phones still needs.

const { env } = process

/** Without these an app on a phone would ask the stand-ins of this project, which aren't there. */
const needed = {
  VITE_HOST: 'where the backend is, as https://…',
  VITE_MAP_HOST: 'where the map web service is',
  VITE_MAP_KEY: 'the key of the map web service',
  VITE_MAP_TILES: 'the pieces of the map, by {z}, {x} and {y}',
  VITE_PEOPLE_MAP_HOST: 'where the map service is that marks people',
  VITE_PEOPLE_MAP_KEY: 'the key of the map service that marks people',
}
const advised = {
  VITE_WEB_PAGE: 'the page that shared links open, else the backend',
  VITE_SERVICE_PHONE: 'the phone number of the customer service',
  VITE_REGISTRATION: 'the number that the app is registered under',
}

/**
 * A variable set to an empty text counts as missing, like one that isn't set.
 */
const missing = (settings: Record<string, string>) =>
  Object.entries(settings)
    .filter(([name]) => !env[name])
    .map(([name, meaning]) => `  ${name}  ${meaning}`)

/**
 * Prints nothing for an empty list. The result says whether there were lines, and the caller
 * decides whether to exit.
 */
function tell(heading: string, lines: string[]) {
  if (lines.length) console.error([heading, ...lines].join('\n'))
  return lines.length > 0
}

if (!nodePackages) {
  console.error('This needs Node.js 24 or later.')
  process.exit(1)
}

tell('These settings keep the values of the stand-in:', missing(advised))
const lacks = [...missing(needed), ...missingForWeChat(env).map((name) => `  ${name}  for WeChat`)]
if (tell('These settings are missing:', lacks)) process.exit(1)

/**
 * The trailing `?` lets an empty value pass, so an optional page may stay unset.
 */
const address = { form: /^(https?:\/\/.+)?$/, example: 'https://…' }
const forms = {
  VITE_HOST: { form: /^https:\/\/[^/]+$/, example: 'https://…, without a path' },
  VITE_WEB_PAGE: address,
  VITE_MAP_HOST: address,
  VITE_MAP_TILES: address,
  VITE_PEOPLE_MAP_HOST: address,
  VITE_WECHAT_LINK: { form: /^(https:\/\/.+\/)?$/, example: 'https://…/' },
}
const misread = Object.entries(forms)
  .filter(([name, { form }]) => !form.test(env[name] ?? ''))
  .map(([name, { example }]) => `  ${name}  as ${example}`)
if (tell('Phones need these settings in another form:', misread)) process.exit(1)
