import type { AppProcess } from './contract';

let installed: (() => void) | undefined;

export const appProcess: AppProcess = {
  exit: () => {
    const page = document.createElement('main');
    page.style.cssText =
      'position:fixed;inset:0;padding:24px;display:grid;place-items:center;text-align:center;background:#181818;color:#fafafa;font:18px system-ui;z-index:99999';
    page.textContent = 'The app is closed. Reload the page to open it again.';
    // What the app has drawn stays behind it: some of it still ends its work there.
    for (const drawn of document.body.children) drawn.setAttribute('inert', '');
    document.body.append(page);
  },
  endsOnExit: true,
  // No browser has this key: dispatch a "hardwareBackPress" event on the document to press it.
  setBackKeyHandler: (handler) => {
    if (installed) document.removeEventListener('hardwareBackPress', installed);
    installed = handler;
    document.addEventListener('hardwareBackPress', handler);
  },
};
