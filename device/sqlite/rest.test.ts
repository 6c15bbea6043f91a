import { restartAtRest, working } from './rest';

test('a restart waits for the change that has begun, and the next one for a restart that fails', async () => {
  const steps: string[] = [];
  let commit = () => {};
  const change = working(() => new Promise<void>((resolve) => (commit = resolve))).then(() => steps.push('changed'));
  const restart = restartAtRest(async () => {
    steps.push('restart');
    await Promise.resolve();
    throw new Error('refused');
  });
  const next = working(async () => steps.push('next change'));
  commit();
  await expect(restart).rejects.toThrow('refused');
  await Promise.all([change, next]);
  expect(steps).toEqual(['changed', 'restart', 'next change']);
});
