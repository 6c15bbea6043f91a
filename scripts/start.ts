import { needPorts, port } from '../sandbox/port';
import { buildForBrowser } from './build';

async function start() {
  // The build takes a while. Who has to choose another port should learn that before.
  await needPorts(port);
  buildForBrowser();
  await import('../sandbox/main');
}

void start();
