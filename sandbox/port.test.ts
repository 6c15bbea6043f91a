import { execFile } from 'node:child_process';
import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';
import { promisify } from 'node:util';
import { TOOLS } from '../scripts/tools';

test.each([
  ['start', 0],
  ['dev', 1],
])('"npm run %s" says at once that another program has its port', async (command, behind) => {
  const other = createServer().listen(0, '127.0.0.1');
  await once(other, 'listening');
  const { port } = other.address() as AddressInfo;

  const run = promisify(execFile)(process.execPath, [TOOLS.tsx, `scripts/${command}.ts`], {
    env: { ...process.env, PORT: String(port - behind) },
    timeout: 20_000,
  });

  await expect(run).rejects.toMatchObject({ stdout: '', stderr: expect.stringMatching(/^Port \d+ is taken\..*\n$/) });
  other.close();
});
