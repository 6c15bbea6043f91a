const stop = (event: Event) => {
  event.stopPropagation();
  event.preventDefault();
};

/** A mouse that swipes ends with a click on the row, which would press it. */
export function swallowClick(): void {
  window.addEventListener('click', stop, true);
  setTimeout(() => window.removeEventListener('click', stop, true));
}
