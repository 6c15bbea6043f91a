/** The names of the data that this app and its companion apps hand to each other. */
export const IntentExtrasKeys = {
  COOKIE_NSC_TMAA: 'cookie_nsc_tmaa',
  COOKIE_NSC_TMAS: 'cookie_nsc_tmas',
  COOKIE_NSC_AAAC: 'cookie_nsc_aaac',
  TOKEN_OAUTH2: 'token_oauth2',
  REQUESTER_BUNDLE_ID: 'requester_bundle_id',
  SIGNUM: 'signum',
  OFFLINE_MODE: 'offline_mode',
} as const;
