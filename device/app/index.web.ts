import { letBackLeave, watchBrowserBack } from './browserBack';
import type { AppProcess } from './contract';

const PRESS = 'hardwareBackPress';
let installed: (() => void) | undefined;

watchBrowserBack(() => document.dispatchEvent(new Event(PRESS)));

export const appProcess: AppProcess = {
  exit: () => {
    const page = document.createElement('main');
    page.style.cssText =
      'position:fixed;inset:0;padding:24px;display:grid;place-items:center;text-align:center;background:#181818;color:#fafafa;font:18px system-ui;z-index:99999';
    page.textContent = 'The app is closed. Reload the page to open it again.';
    // The drawn app stays behind this page: parts of it still have work to end.
    for (const drawn of document.body.children) drawn.setAttribute('inert', '');
    document.body.append(page);
    letBackLeave();
  },
  endsOnExit: true,
  setBackKeyHandler: (handler) => {
    if (installed) document.removeEventListener(PRESS, installed);
    installed = handler;
    document.addEventListener(PRESS, handler);
  },
};
