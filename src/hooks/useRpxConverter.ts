/** Converts between pixels and layout units, of which the app's width counts 750. */
export function useRpxConverter() {
  const width = document.getElementById('app')?.clientWidth || innerWidth
  return {
    /** The pixels of a length in layout units, whatever the name says. */
    px2rpx: (units: number | string) => Math.floor((width / 750) * Number(units)),
    /** The layout units of a length in pixels. */
    rpx2px: (pixels: number | string) => Math.floor((750 / width) * Number(pixels)),
  }
}
