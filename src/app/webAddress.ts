/** Whether an address from outside may be opened: anything but a web page could run code or read the phone. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address)
