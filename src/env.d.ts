interface ImportMetaEnv {
  /** Address of the backend, ending in "/". */
  readonly VITE_API_BASE?: string
  /** Address of the picture and upload server, ending in "/". */
  readonly VITE_FILES_BASE?: string
  /** Salt of the one-tap login code, agreed with the backend. */
  readonly VITE_ONE_TAP_SALT?: string
  /** Address of the cloud function that tells the phone number behind a one-tap login. */
  readonly VITE_PHONE_FUNCTION?: string
  /** Key of the map service that names places. */
  readonly VITE_MAP_KEY?: string
}
