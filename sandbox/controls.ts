/**
 * Everything that a developer or a test can do to the world from outside: cause accidents and events, and read what the
 * services have received.
 *
 * Each service has a function `(world) => ({ verb: … })` with its own controls (see control.ts), joined below.
 * A test calls them on the sandbox that it has started: `sandbox.controls.refuseNextOperation('Place is blocked')`.
 * Over HTTP it is `POST /sandbox/refuseNextOperation`, with the arguments as a JSON list: `["Place is blocked"]`.
 * The page at /sandbox explains each control, and runs it when its button is pressed.
 */
import { Hono } from 'hono';
import { accidentControls } from './accidents';
import { callControls } from './calls';
import { type Control, lasting } from './control';
import { answerInWords, controlsPage, filledIn } from './controlsPage';
import { masterCopyControls } from './data/masterCopies';
import { choice } from './fields';
import { peopleControls } from './people';
import type { Env } from './service';
import { chatControls } from './services/chat';
import { companionControls } from './services/companion';
import { databaseControls } from './services/databases';
import { dispatcherControls } from './services/dispatcher';
import { feedbackControls } from './services/feedback';
import { gatewayControls } from './services/gateway';
import { hubControls } from './services/hub';
import { identityControls } from './services/identity';
import { matomoControls } from './services/matomo';
import { moduleControls } from './services/modules';
import { notificationControls } from './services/notifications';
import { directoryControls } from './services/oidc';
import { onDemandSyncControls } from './services/onDemandSync';
import { profileControls } from './services/profiles';
import { siteAnalyticsControls } from './services/siteAnalytics';
import { syncPackageControls } from './services/syncPackages';
import { updateControls } from './services/updates';
import { STARTING_STATES, type StartingState, type World } from './world';

const STARTS = Object.entries(STARTING_STATES).map(([name, meaning]) => [meaning, name]);

export const createControls = (world: World) => ({
  ...accidentControls(world),
  ...peopleControls(world),
  ...gatewayControls(world),
  ...identityControls(world),
  ...directoryControls(world),
  ...notificationControls(world),
  ...hubControls(world),
  ...callControls(world),
  ...matomoControls(world),
  ...chatControls(world),
  ...moduleControls(world),
  ...profileControls(world),
  ...masterCopyControls(world),
  ...databaseControls(world),
  ...dispatcherControls(world),
  ...syncPackageControls(world),
  ...onDemandSyncControls(world),
  ...siteAnalyticsControls(world),
  ...feedbackControls(world),
  ...updateControls(world),
  ...companionControls(world),
  startAnew: lasting(
    'The back end forgets everything and begins anew.',
    [choice<StartingState>('As', Object.fromEntries(STARTS))],
    async (state = 'fresh') => {
      if (!Object.hasOwn(STARTING_STATES, state)) throw new Error(`There is no starting state "${state}"`);
      await world.reset(state);
    },
  ),
});

export type Controls = ReturnType<typeof createControls>;

/** Forms of the page at /sandbox send their values in parts; nothing else does. */
const isFilledIn = (type = '') => type.startsWith('multipart/form-data');

export const controlsOverHttp = (controls: Readonly<Record<string, Control>>) =>
  new Hono<Env>()
    .get('/', (call) => call.html(controlsPage(controls)))
    .post('/:name', async (call) => {
      const name = call.req.param('name');
      const control = Object.hasOwn(controls, name) ? controls[name] : undefined;
      if (!control) return call.json({ error: `There is no control "${name}"` }, 404);
      const run = (given: unknown[]): unknown => Reflect.apply(control, undefined, given);
      const isFromPage = isFilledIn(call.req.header('Content-Type'));
      try {
        if (isFromPage)
          return call.text(answerInWords(control, await run(filledIn(control, await call.req.formData()))));
        const given = JSON.parse((await call.req.text()) || '[]');
        return call.json((await run(given)) ?? null);
      } catch (error) {
        const { message } = error as Error;
        return isFromPage ? call.text(`That did not work: ${message}`, 400) : call.json({ error: message }, 400);
      }
    });
