/** The bundler gives the file's address; tests get its bytes. */
declare module '*.wasm' {
  const binary: string | Uint8Array;
  export default binary;
}
