import type { DialogOptions, ShowDialog } from './contract';

export type { DialogButton, DialogOptions } from './contract';

const waiting: DialogOptions[] = [];

// The toolkit's alert does nothing in a browser, so this draws the box.
function draw(options: DialogOptions): void {
  const box = document.createElement('dialog');
  box.setAttribute('aria-labelledby', 'dialog-title');
  box.style.cssText =
    'box-sizing:border-box;max-width:min(360px,100vw - 48px);border:0;border-radius:14px;padding:20px;font:16px system-ui;color:#181818;background:#fff;box-shadow:0 8px 40px #0006';
  const title = document.createElement('h2');
  title.id = 'dialog-title';
  title.textContent = options.title;
  title.style.cssText = 'margin:0 0 8px;font-size:18px';
  const message = document.createElement('p');
  message.textContent = options.message;
  message.style.cssText = 'margin:0 0 16px;white-space:pre-line;line-height:1.4';
  const row = document.createElement('div');
  row.style.cssText = 'display:flex;gap:8px;justify-content:flex-end';

  const close = (then?: () => void) => {
    box.close?.();
    box.remove();
    waiting.shift();
    const next = waiting[0];
    if (next) draw(next);
    then?.();
  };
  for (const { text, onPress } of options.buttons) {
    const button = document.createElement('button');
    button.textContent = text;
    button.style.cssText =
      'min-width:72px;min-height:44px;border:0;border-radius:8px;font:600 16px system-ui;color:#0b5cad;background:#eef3f8;cursor:pointer';
    button.onclick = () => close(onPress);
    row.append(button);
  }
  box.oncancel = (event) => {
    event.preventDefault();
    if (options.onDismiss) close(options.onDismiss);
  };
  box.onclick = (event) => {
    if (event.target === box && options.onDismiss) close(options.onDismiss);
  };
  box.append(title, message, row);
  document.body.append(box);
  if (box.showModal) box.showModal();
  else box.setAttribute('open', '');
}

export const showDialog: ShowDialog = (options) => {
  waiting.push(options);
  if (waiting.length === 1) draw(options);
};
