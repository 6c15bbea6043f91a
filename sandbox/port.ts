import { connect } from 'node:net';

/** The back end's port. The bundler of `npm run dev` has the next one, so that `PORT` moves both. */
export const port = Number(process.env.PORT || 8080);

const isTaken = (at: number): Promise<boolean> =>
  new Promise((resolve) => {
    const connection = connect(at, 'localhost', () => {
      connection.destroy();
      resolve(true);
    });
    connection.on('error', () => resolve(false));
  });

/** Ends the command if another program has one of these ports. */
export async function needPorts(...needed: readonly number[]): Promise<void> {
  for (const one of needed) {
    if (!(await isTaken(one))) continue;
    console.error(`Port ${one} is taken. Set the environment variable PORT to another one, such as ${one + 10}.`);
    process.exit(1);
  }
}
