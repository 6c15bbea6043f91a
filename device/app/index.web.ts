import type { AppProcess } from './contract';

let installed: (() => void) | undefined;

export const appProcess: AppProcess = {
  exit: () => {
    const page = document.createElement('main');
    page.style.cssText =
      'position:fixed;inset:0;padding:24px;display:grid;place-items:center;text-align:center;background:#181818;color:#fafafa;font:18px system-ui;z-index:99999';
    page.textContent = 'The app is closed. Reload the page to open it again.';
    // The drawn app stays behind this page: parts of it still have work to end.
    for (const drawn of document.body.children) drawn.setAttribute('inert', '');
    document.body.append(page);
  },
  endsOnExit: true,
  // No browser has this key. To press it, dispatch a "hardwareBackPress" event on the document.
  setBackKeyHandler: (handler) => {
    if (installed) document.removeEventListener('hardwareBackPress', installed);
    installed = handler;
    document.addEventListener('hardwareBackPress', handler);
  },
};
