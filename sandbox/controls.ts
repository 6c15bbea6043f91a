/**
 * What a developer or a test can do to the world from outside: accidents, events, and a look at what was received.
 *
 * Each service offers its own as a function `(world) => ({ verb: (…arguments) => result })`, joined below.
 * In a test that starts the sandbox itself: `await sandbox.controls.refuseNextOperation('Place is blocked')`.
 * Over HTTP the same: `POST /sandbox/refuseNextOperation` with the arguments as a JSON list: `["Place is blocked"]`.
 */
import type { StartingState, World } from './world';

export const createControls = (world: World) => ({
  startAnew: (state: StartingState = 'fresh') => world.reset(state),
});

export type Controls = ReturnType<typeof createControls>;
