import { capabilityList, sharedLocales } from './capabilityList';
import { loadCoreCapability, registerCapabilities } from './registerCapabilities';
import { growStore } from './store';

let loaded = false;

/** Registers all capabilities, the core first. Store and navigator take in what they did not know yet. */
export function loadCapabilities(): true {
  if (loaded) return true;
  loaded = true;
  loadCoreCapability();
  registerCapabilities(capabilityList, sharedLocales);
  growStore();
  return true;
}
