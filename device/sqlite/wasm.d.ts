/** The bundler turns this import into the file's address, the tests into its bytes. */
declare module '*.wasm' {
  const binary: string | Uint8Array;
  export default binary;
}
