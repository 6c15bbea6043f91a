import { test as base, expect } from 'vitest';
import { startSandbox } from '../sandbox/server';
import type { System } from './native/Device';
import { Phone } from './Phone';

/** Each flow has its own back end and its own new phone. At its end the phone must have recorded no fault. */
const flowOn = (system: System) =>
  base.extend('phone', async ({ task }, { onCleanup }) => {
    const sandbox = await startSandbox({ port: 0 });
    const phone = new Phone(system, sandbox);
    onCleanup(async () => {
      phone.kill();
      await sandbox.stop();
      // A flow that failed has already reported its fault.
      if (task.result?.state !== 'fail') expect(phone.device.faults).toEqual([]);
    });
    return phone;
  });

export const onAndroid = flowOn('android');
export const onIphone = flowOn('ios');
