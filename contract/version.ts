/** A version of the app, as the version check describes it. */
export interface VersionRecord {
  /** 1 when it is newer than the installed one. */
  status: number
  /** "1.0.303" */
  latestVersionCode: string
  /** One change a line. */
  changelog: string
  /** Where the package is downloaded. */
  path: string
}
