import { buildForBrowser } from './build';

buildForBrowser();
import('../sandbox/main');
