import { resolve } from 'node:path';

/** The files that Node is given to run the project's tools. By their names alone, Windows finds none of them. */
export const TOOLS = {
  autolinking: resolve('node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js'),
  biome: resolve('node_modules/@biomejs/biome/bin/biome'),
  expo: resolve('node_modules/expo/bin/cli'),
  tsc: resolve('node_modules/typescript/bin/tsc'),
  tsx: resolve('node_modules/tsx/dist/cli.mjs'),
  vitest: resolve('node_modules/vitest/vitest.mjs'),
};
