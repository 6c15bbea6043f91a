import binary from '@journeyapps/wa-sqlite/dist/mc-wa-sqlite.wasm';

export default binary;
