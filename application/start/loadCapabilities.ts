import { contributeToMenu } from '../shell/menu/mainMenu';
import { registerShellParts } from '../shell/registerShellParts';
import { capabilityList, sharedLocales } from './capabilityList';
import { registerCapabilities, registerWayIn } from './registerCapabilities';
import { growStore } from './store';

let loaded = false;

/** Registers everything that only a signed-in user needs. Then store and navigator learn about it. */
export function loadCapabilities(): true {
  if (loaded) return true;
  loaded = true;
  registerWayIn();
  registerShellParts();
  registerCapabilities(capabilityList, sharedLocales);
  for (const { menu } of capabilityList) contributeToMenu(menu);
  growStore();
  return true;
}
