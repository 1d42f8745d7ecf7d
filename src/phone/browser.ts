/** Shows a page of the web in the phone's own browser. The app stays as it is. */
export const openInBrowser = (address: string) => window.open(address, '_blank', 'noopener')
