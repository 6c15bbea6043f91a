import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { dependencies } from '../../package.json';
import { createBridge, SharedObject } from '../engine/bridge';
import { Clock } from '../engine/clock';
import { createRealm } from '../engine/realm';
import { nativeModules } from '.';
import { Device, type System } from './Device';
import { Process } from './Process';
import { Screen } from './screen';
import { Windows } from './windows';

const SOURCES: Readonly<Record<System, RegExp>> = {
  android: /(^|[\\/])(android|ReactAndroid|ReactCommon|common|cpp)[\\/].*\.(kt|java|cpp|h)$/,
  ios: /(^|[\\/])(ios|apple|React|ReactApple|ReactCommon|Libraries|common|cpp)[\\/].*\.(swift|mm?|cpp|h)$/,
};

/** The text of every native source file of the installed libraries, and of the app's own module. */
const nativeCode = (system: System): readonly string[] =>
  [...Object.keys(dependencies).map((name) => join('node_modules', name)), 'device'].flatMap((folder) => {
    const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
    return files.filter((file) => SOURCES[system].test(file)).map((file) => readFileSync(join(folder, file), 'utf8'));
  });

/** React Native gives these functions to every module. */
const COMMON = ['getConstants', 'addListener', 'removeListeners'];

const functionsOf = (module: object): readonly string[] =>
  Object.entries(module).flatMap(([name, member]) => {
    if (typeof member !== 'function' || COMMON.includes(name)) return [];
    const isClass = member.prototype instanceof SharedObject;
    return isClass ? Object.getOwnPropertyNames(member.prototype).filter((one) => one !== 'constructor') : [name];
  });

async function standIn(system: System) {
  const clock = new Clock(() => {});
  const device = new Device(system, '');
  const handOver = createBridge(createRealm(clock.now), () => true);
  const nothing = () => {};
  const phone = { handOver, complain: nothing, command: nothing, readOut: nothing, drawn: nothing };
  const screen = new Screen(device.shape, phone);
  const windows = new Windows(device, screen, clock);
  const run = { clock, screen, windows, emit: () => {}, restart: () => {}, process: new Process(device) };
  const { reactNative, expo } = await nativeModules(device, run);
  return { ...reactNative, ...expo };
}

test.each(['android', 'ios'] as const)('what this %s phone offers exists in the installed code', async (system) => {
  const code = nativeCode(system);
  const missing = Object.entries(await standIn(system)).flatMap(([module, members]) => {
    const own = code.filter((text) => text.includes(module)).join('\n');
    return functionsOf(members)
      .filter((name) => !new RegExp(`\\b${name}\\b`).test(own))
      .map((name) => `${module}.${name}`);
  });
  expect(missing).toEqual([]);
});
