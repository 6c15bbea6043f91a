/** Marks the entry of the browser's history on which the app is used. */
const FRONT = 'front';

/** Whatever is in front of the app answers first, as on a phone. */
function closeWhatIsInFront(): boolean {
  const question = [...document.querySelectorAll('dialog[open]')].at(-1);
  const menu = document.querySelector('[aria-modal=true]');
  if (question) question.dispatchEvent(new Event('cancel', { cancelable: true }));
  else if (menu) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return Boolean(question ?? menu);
}

let isClosed = false;
/** Whether the user has pressed nothing on the page since then. */
let isBackTheLastPress = false;

/**
 * Lets a browser's Back do what a phone's back key does. One entry of the history lies behind the app: Back leads there,
 * and the app comes forward again.
 */
export function watchBrowserBack(press: () => void): void {
  const standInFront = () => {
    isBackTheLastPress = false;
    if (history.state !== FRONT) history.pushState(FRONT, '');
  };
  // Only now: browsers pass over an entry on which nobody has pressed anything.
  addEventListener('click', standInFront, { capture: true });
  addEventListener('popstate', ({ state }) => {
    if (state === FRONT) return;
    if (isClosed) {
      history.back();
      return;
    }
    history.forward();
    isBackTheLastPress = true;
    if (!closeWhatIsInFront()) press();
  });
}

/** Once the app is closed, Back leads to the page before it: at once where it was Back that closed the app. */
export function letBackLeave(): void {
  isClosed = true;
  if (isBackTheLastPress) history.go(-2);
}
