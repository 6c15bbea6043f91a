import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { seededPeople } from './people';
import { port } from './port';
import { startSandbox } from './server';
import { STARTING_STATES, type StartingState } from './world';

const USAGE = `Options:
  --state NAME   forget the world of last time and begin as:
${Object.entries(STARTING_STATES)
  .map(([name, meaning]) => `                   "${name}": ${meaning}`)
  .join('\n')}
Environment:
  PORT           another port than 8080
  WEB_APP        the address of a bundler that serves the web app, instead of the built one`;

const isState = (name: string): name is StartingState => Object.hasOwn(STARTING_STATES, name);

async function main() {
  const { values } = parseArgs({ options: { state: { type: 'string' }, help: { type: 'boolean' } } });
  const { state, help } = values;
  if (help) return console.log(USAGE);
  if (state !== undefined && !isState(state)) throw new Error(`There is no state "${state}".\n${USAGE}`);

  // Each port has its own world, so that two sandboxes can run at the same time.
  const stateFolder = join(__dirname, '..', '.sandbox', String(port));
  const webApp = process.env.WEB_APP;
  const sandbox = await startSandbox({ port, stateFolder, webApp, world: state, log: console.log });

  console.log(
    `\nThe app is at ${sandbox.address}\nIn a wide window: ${sandbox.address}/phone.html\n\nSign in as one of:`,
  );
  for (const { role, email, signum } of seededPeople) console.log(`  ${role.padEnd(30)} ${email} (${signum})`);
  console.log(
    `\nEvents and accidents: ${sandbox.address}/sandbox\nCtrl+C stops the back end; it remembers everything.\n`,
  );

  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void sandbox.stop().then(() => process.exit()));
  }
}

main().catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
