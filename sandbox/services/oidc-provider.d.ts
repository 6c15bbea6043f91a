// The package's entry file warns of Node 20, on which it works; these are the two files behind it that we use.
declare module 'oidc-provider/lib/provider.js' {
  export { default as Provider } from 'oidc-provider';
}
declare module 'oidc-provider/lib/helpers/interaction_policy/index.js' {
  export const { base, Check, Prompt }: typeof import('oidc-provider').interactionPolicy;
}
