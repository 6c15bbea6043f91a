export const frame = () => new Promise((done) => requestAnimationFrame(done));

/** Waits until the current frame is painted. */
export async function painted(): Promise<void> {
  // The browser calls `frame` before it paints, and delivers a message that is sent then after painting.
  await frame();
  await new Promise((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = done;
    port2.postMessage(undefined);
  });
}
