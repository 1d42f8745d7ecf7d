declare global {
  interface Window {
    /** Where the app runs as a phone's own, this is there before its first line. */
    Capacitor?: { isNativePlatform(): boolean }
  }
}

/** The app runs as one of the phone's own, not in a browser. */
export const onPhone = !!window.Capacitor?.isNativePlatform()

/** On a phone nothing is played. What only a vendor's own kit can do ends in a sentence for the user. */
export function refuseOnPhone(service: string) {
  const msg = `当前版本暂不支持${service}`
  if (onPhone) throw Object.assign(new Error(msg), { msg })
}

/** Whether a plugin failed because the user left what it showed. */
export const isCancelled = (failure: unknown) => /cancel/i.test(String(failure))

/** The phone hands an address that isn't the app's own to the app that it is for. */
export function openLink(address: string) {
  location.href = address
}
