/**
 * What a developer or a test can do to the world from outside: accidents, events, and a look at what was received.
 *
 * Each service offers its own as a function `(world) => ({ verb: (…arguments) => result })`, joined below.
 * In a test that starts the sandbox itself: `sandbox.controls.refuseNextOperation('Place is blocked')`.
 * Over HTTP the same: `POST /sandbox/refuseNextOperation` with the arguments as a JSON list: `["Place is blocked"]`.
 * The page at /sandbox lists them all and runs them at the press of a button.
 */
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import { accidentControls } from './accidents';
import { callControls } from './calls';
import { masterCopyControls } from './data/masterCopies';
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
import { page } from './services/page';
import { profileControls } from './services/profiles';
import { siteAnalyticsControls } from './services/siteAnalytics';
import { syncPackageControls } from './services/syncPackages';
import { updateControls } from './services/updates';
import { STARTING_STATES, type StartingState, type World } from './world';

export const createControls = (world: World) => ({
  /** Forgets everything and begins in one of the named starting states. */
  startAnew: async (state: StartingState = 'fresh') => {
    if (!Object.hasOwn(STARTING_STATES, state)) throw new Error(`There is no starting state "${state}"`);
    await world.reset(state);
  },
  ...peopleControls(world),
  ...gatewayControls(world),
  ...identityControls(world),
  ...directoryControls(world),
  ...accidentControls(world),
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
});

export type Controls = ReturnType<typeof createControls>;

const RUN = `
  document.querySelector('form').onsubmit = async (event) => {
    event.preventDefault();
    const { control, given } = event.target.elements;
    const answer = await fetch('/sandbox/' + control.value, { method: 'POST', body: '[' + given.value + ']' });
    document.querySelector('pre').textContent = await answer.text();
  };`;

/** What a control takes, as its own source says it. */
function parametersOf(control: (...given: never[]) => unknown): string {
  // One parameter may stand without brackets.
  const [, several, one] = /^(?:async\s*)?(?:\(([^)]*)\)|(\w+))\s*=>/.exec(control.toString()) ?? [];
  return `(${several ?? one ?? ''})`;
}

const controlsPage = (controls: Controls, state: StartingState) =>
  page(
    'Sandbox',
    html`<h1>Sandbox</h1>
      <p>This world began as "${state}". Others: ${Object.keys(STARTING_STATES).join(', ')}.</p>
      <form>
        <select name="control">${Object.entries(controls).map(([name, control]) => html`<option value="${name}">${name} ${parametersOf(control)}</option>`)}</select>
        <input name="given" placeholder='What it takes, as JSON: "CUSTOMER", 400' aria-label="Arguments" />
        <button>Run</button>
      </form>
      <pre></pre>
      <script>${raw(RUN)}</script>`,
  );

export const controlsOverHttp = (controls: Controls, world: World) =>
  new Hono<Env>()
    .get('/', (call) => call.html(controlsPage(controls, world.startingState)))
    .post('/:name', async (call) => {
      const name = call.req.param('name');
      if (!Object.hasOwn(controls, name)) return call.json({ error: `There is no control "${name}"` }, 404);
      const control = controls[name as keyof Controls] as (...given: unknown[]) => unknown;
      try {
        const given = JSON.parse((await call.req.text()) || '[]');
        return call.json((await control(...given)) ?? null);
      } catch (error) {
        return call.json({ error: (error as Error).message }, 400);
      }
    });
