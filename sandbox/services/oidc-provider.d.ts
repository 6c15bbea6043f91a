// Import these two files directly: the package's entry file warns about Node 20, although it works there.
declare module 'oidc-provider/lib/provider.js' {
  export { default as Provider } from 'oidc-provider';
}
declare module 'oidc-provider/lib/helpers/interaction_policy/index.js' {
  export const { base, Check, Prompt }: typeof import('oidc-provider').interactionPolicy;
}
