const stop = (event: Event) => {
  event.stopPropagation();
  event.preventDefault();
};

/** A swipe with a mouse ends with a click, which would press the row. */
export function swallowClick(): void {
  window.addEventListener('click', stop, true);
  setTimeout(() => window.removeEventListener('click', stop, true));
}
