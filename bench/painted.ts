export const frame = () => new Promise((done) => requestAnimationFrame(done));

/** The end of the frame that is being made. */
export async function painted(): Promise<void> {
  // A frame's own callbacks run before it is painted, a message sent from them after that.
  await frame();
  await new Promise((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = done;
    port2.postMessage(undefined);
  });
}
