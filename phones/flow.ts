import { test as base, expect } from 'vitest';
import { startSandbox } from '../sandbox/server';
import type { System } from './native/Device';
import { Phone } from './Phone';

/** Each flow has a back end and a phone of its own, fresh from the box. In the end nothing may have gone wrong on it. */
const flowOn = (system: System) =>
  base.extend('phone', async ({ task }, { onCleanup }) => {
    const sandbox = await startSandbox({ port: 0 });
    const phone = new Phone(system, sandbox);
    onCleanup(async () => {
      phone.kill();
      await sandbox.stop();
      // A flow that meets a fault stops there, and has told it.
      if (task.result?.state !== 'fail') expect(phone.device.faults).toEqual([]);
    });
    return phone;
  });

export const onAndroid = flowOn('android');
export const onIphone = flowOn('ios');
