// The projects are their owner's too. These change what the app needs and leave the rest of a file as it is.

const start = '<!-- Written by "npm run phone" -->'
const end = '<!-- Until here -->'

/** Takes out of a manifest what an earlier run put in. */
export const clearBlocks = (xml: string) => xml.replaceAll(new RegExp(`\\n *${start}[^]*?${end}`, 'g'), '')

/** An element without content that is called as another one. */
function sameAs(element: string) {
  const [, tag, name] = /^<([\w-]+)[^>]* android:name="([^"]+)"/.exec(element) ?? []
  return new RegExp(`\\s*<${tag}\\s[^>]*android:name="${name}"[^>]*/>`)
}

/** Puts elements at the end of the first one with a name. Whatever is called as they are gives way. */
export function addBlock(xml: string, name: string, elements: string[]) {
  if (!elements.length) return xml
  const others = elements.reduce((left, element) => left.replace(sameAs(element), ''), xml)
  return others.replace(
    new RegExp(`\\n *</${name}>`),
    (close) => [`\n${start}`, ...elements, end].join('\n') + close,
  )
}

/** Sets attributes of the first element with a name. */
export const setAttributes = (xml: string, name: string, attributes: Record<string, string>) =>
  xml.replace(new RegExp(`<${name}\\b[^>]*`), (opening) =>
    Object.entries(attributes).reduce(
      (tag, [attribute, value]) =>
        `${tag.replace(new RegExp(`\\s+${attribute}="[^"]*"`), '')} ${attribute}="${value}"`,
      opening,
    ),
  )

/** Sets the version of an Android app. Its number only grows: a store refuses one that it has had. */
export const setVersion = (gradle: string, { code, version }: { code: number; version: string }) =>
  gradle
    .replace(/(versionCode\s*=?\s*)(\d+)/, (_, name, there) => name + Math.max(Number(there), code))
    .replace(/(versionName\s*=?\s*)"[^"]*"/, `$1"${version}"`)

export type PlistValue = string | boolean | PlistValue[] | { [key: string]: PlistValue }

const escape = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

function inPlist(value: PlistValue): string {
  if (typeof value === 'string') return `<string>${escape(value)}</string>`
  if (typeof value === 'boolean') return value ? '<true/>' : '<false/>'
  if (Array.isArray(value)) return `<array>${value.map(inPlist).join('')}</array>`
  return `<dict>${pairs(value).join('')}</dict>`
}

const pairs = (values: Record<string, PlistValue>) =>
  Object.entries(values).map(([key, value]) => `<key>${key}</key>${inPlist(value)}`)

const lines = (entries: Record<string, PlistValue>) =>
  pairs(entries)
    .map((line) => `\n\t${line}`)
    .join('')

export const plist = (entries: Record<string, PlistValue>) => `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>${lines(entries)}
</dict>
</plist>
`

/** Sets entries of a property list, as Xcode lays it out. */
export function setEntries(text: string, entries: Record<string, PlistValue>) {
  const others = Object.keys(entries).reduce(
    (left, key) => left.replace(new RegExp(`\\n\\t<key>${key}</key>[^]*?(?=\\n\\t<key>|\\n</dict>)`), ''),
    text,
  )
  return others.replace(/\n<\/dict>\s*<\/plist>/, (close) => lines(entries) + close)
}

/** Sets the entries that a property list lacks. */
export const addEntries = (text: string, entries: Record<string, PlistValue>) =>
  setEntries(
    text,
    Object.fromEntries(Object.entries(entries).filter(([key]) => !text.includes(`<key>${key}</key>`))),
  )

/** Adds to lists of a property list what they lack. */
export const addToLists = (text: string, lists: Record<string, PlistValue[]>) =>
  Object.entries(lists).reduce((left, [key, values]) => {
    const items = new RegExp(
      `(?<=\\n\\t<key>${key}</key>\\s*<array>)[^]*?(?=</array>\\s*(\\n\\t<key>|\\n</dict>))`,
    )
    const there = items.exec(left)?.[0]
    if (there === undefined) return setEntries(left, { [key]: values })
    const lacks = values.map(inPlist).filter((item) => !there.replaceAll(/\s/g, '').includes(item))
    return left.replace(items, () => there + lacks.join(''))
  }, text)

/** A value, or what becomes of the one that is there. */
export type BuildSetting = string | ((there?: string) => string)

/** The greater of two numbers, such as "16.2". What names it in another way stays. */
export const atLeast =
  (value: string): BuildSetting =>
  (there = '0') =>
    Number(there) < Number(value) ? value : there

/** Adds a flag to those that are there, be they a text or a list. */
export const withFlag =
  (flag: string): BuildSetting =>
  (there = '"$(inherited)"') => {
    if (there.includes(flag)) return there
    if (there.startsWith('(')) return there.replace(/,?\s*\)$/, `, "${flag}", )`)
    return `"${there.replaceAll('"', '')} ${flag}"`
  }

/** Changes build settings of an Xcode project's app, wherever its `Info.plist` is named. */
export const setBuildSettings = (text: string, settings: Record<string, BuildSetting>) =>
  text.replace(/buildSettings = \{[^}]*INFOPLIST_FILE[^}]*\}/g, (block) =>
    Object.entries(settings).reduce((left, [name, setting]) => {
      const there = new RegExp(`(?<=\\n\\t*${name} = )[^;]*`)
      const value = typeof setting === 'string' ? setting : setting(there.exec(left)?.[0])
      return there.test(left)
        ? left.replace(there, () => value)
        : left.replace(/\n\t*INFOPLIST_FILE/, (next) => `\n\t\t\t\t${name} = ${value};${next}`)
    }, block),
  )

/** Has an Xcode project copy a file that lies beside `Info.plist` into the app. */
export function addResource(text: string, file: string) {
  if (text.includes(`/* ${file} */`)) return text
  // Any 24 hexadecimal digits that nothing else has.
  const id = Buffer.from(file).toString('hex').toUpperCase().padEnd(22, '0').slice(0, 22)
  const put = (place: RegExp, line: string) => {
    text = text.replace(place, (found) => `${found}\n${line}`)
  }
  put(
    /\/\* Begin PBXBuildFile section \*\//,
    `\t\t${id}B0 /* ${file} in Resources */ = {isa = PBXBuildFile; fileRef = ${id}F0 /* ${file} */; };`,
  )
  put(
    /\/\* Begin PBXFileReference section \*\//,
    `\t\t${id}F0 /* ${file} */ = {isa = PBXFileReference; lastKnownFileType = text.xml; path = ${file}; sourceTree = "<group>"; };`,
  )
  put(/\/\* App \*\/ = \{\s*isa = PBXGroup;\s*children = \(/, `\t\t\t\t${id}F0 /* ${file} */,`)
  put(
    /isa = PBXResourcesBuildPhase;\s*buildActionMask = \d+;\s*files = \(/,
    `\t\t\t\t${id}B0 /* ${file} in Resources */,`,
  )
  return text
}
