import App from './application/frame/App';
import { registerRoot } from './device/root';

registerRoot('plenarmobile', App);
