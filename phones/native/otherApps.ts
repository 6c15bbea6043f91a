import type { Device } from './Device';
import { textAt } from './files';

interface Order {
  readonly data?: string;
  readonly extra?: object;
}

const DONE = { resultCode: -1 };
const GONE = { resultCode: 0 };

/** The other apps of an Android phone, as the app's own screens there deal with them. */
export function otherApps(device: Device) {
  const nameIn = (address = '') => address.replace('package:', '');
  const screens: Readonly<Record<string, (order: Order) => object>> = {
    Start: ({ data, extra = {} }) => {
      device.started.set(nameIn(data), extra);
      return DONE;
    },
    Channel: ({ data, extra = {} }) => {
      const { asking } = device;
      if (!asking) return GONE;
      if (!data) return { ...DONE, extra: { caller: asking.caller, ...asking.extras } };
      asking.answer(extra);
      device.asking = undefined;
      return DONE;
    },
    /** The user always saves the file, under the name that it has. */
    Save: ({ data = '' }) => {
      device.documents.set(data.slice(data.lastIndexOf('/') + 1), textAt(device.files, data));
      return DONE;
    },
  };
  return {
    LauncherKit: {
      isPackageInstalled: async (name: string) => device.installed.has(name),
      getApps: async () =>
        [...device.installed].map(([name, version]) => `{"packageName": "${name}", "version": "${version}"}`).join(),
    },
    ExpoIntentLauncher: {
      startActivity: async (action: string, order: Order) => {
        const open = screens[action];
        if (open) return open(order);
        device.opened.push(order.data ?? '');
        return DONE;
      },
    },
  };
}
