import App from './application/start/App';
import { registerRoot } from './device/root';

registerRoot('plenarmobile', App);
