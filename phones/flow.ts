import { test as base, expect } from 'vitest';
import { startSandbox } from '../sandbox/server';
import { Phone } from './Phone';

export const test = base.extend<{ phone: Phone }>({
  // biome-ignore lint/correctness/noEmptyPattern: the library reads from it what else a fixture needs
  phone: async ({}, use) => {
    const sandbox = await startSandbox({ port: 0 });
    const phone = new Phone('android', sandbox);
    await use(phone);
    phone.kill();
    await sandbox.stop();
    expect(phone.device.faults).toEqual([]);
  },
});
