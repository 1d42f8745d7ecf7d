/** A browser keeps its cache to itself: the files that it has loaded for the app stand for it. */
const files = () => performance.getEntriesByType('resource') as PerformanceResourceTiming[]

/** Bytes. */
export const cacheSize = () => files().reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)

export const clearCache = () => performance.clearResourceTimings()
