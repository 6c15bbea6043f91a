import { lasting, look } from '../control';
import { DEFAULT_MODULE } from '../data/masterCopies';
import { choice, lines } from '../fields';
import { USER } from '../people';
import type { Service } from '../service';
import { type World, worldPart } from '../world';

interface Module {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly region: string;
  /** Null on a module that switches off no other. */
  readonly disable: readonly string[] | null;
}

interface Catalogue {
  readonly modules: Module[];
  /** The ids of the modules that each user may use. The default module is open to everybody, and is not listed. */
  readonly granted: Record<string, string[]>;
}

const EUROPE = '5d0000000000000000000001';
const AMERICAS = '5d0000000000000000000002';

const SYSTEMS = ['android', 'ios'];

const MODULES: readonly Module[] = [
  {
    id: EUROPE,
    name: 'Returns Europe',
    description: 'Returns handled by the European hub.',
    region: 'EMEA',
    disable: null,
  },
  {
    id: AMERICAS,
    name: 'Returns Americas',
    description: 'Returns handled by the American hub.',
    region: 'AMER',
    disable: null,
  },
];

const catalogue = worldPart<Catalogue>('modules', () => ({
  modules: [...MODULES],
  granted: { CUSTOMER: [EUROPE], ENGINEER: [EUROPE], SUPPORT: [EUROPE, AMERICAS] },
}));

export const isModule = (world: World, id: string) =>
  id === DEFAULT_MODULE || world.read(catalogue).modules.some((module) => module.id === id);

export const mayUseModule = (world: World, signum: string, id: string) =>
  id === DEFAULT_MODULE || (world.read(catalogue).granted[signum] ?? []).includes(id);

const deploymentKey = (region: string, system: string) => `sandbox-${region.toLowerCase()}-${system}`;

export const MODULE_DEPLOYMENTS = MODULES.flatMap(({ region }) =>
  SYSTEMS.map((system) => deploymentKey(region, system)),
);

const asAnswered = (module: Module) => ({
  ...module,
  suffix: module.region.toLowerCase(),
  createdBy: 'SUPPORT',
  modifiedBy: 'SUPPORT',
  createdDttm: '2026-01-12T08:00:00.000Z',
  modifiedDttm: '2026-01-12T08:00:00.000Z',
  deployments: SYSTEMS.map((OS) => ({
    name: module.name,
    key: deploymentKey(module.region, OS),
    OS,
  })),
});

export const modules: Service = ({ platform }, world) => {
  platform.get('/modules-api/api/userModules', (call) => {
    const { signum } = call.get('user');
    const own = world.read(catalogue).modules.filter(({ id }) => mayUseModule(world, signum, id));
    return call.json(own.map(asAnswered));
  });
};

const OTHERS: Readonly<Record<string, string>> = Object.fromEntries(MODULES.map(({ name, id }) => [name, id]));
export const MODULE = choice('Module', { 'the default one': DEFAULT_MODULE, ...OTHERS });
const GRANTED = choice('Module', OTHERS);
export const GRANTED_OR_ALL = choice<string | undefined>('Module', { 'all of them': undefined, ...OTHERS });

export const moduleControls = (world: World) => ({
  modules: look('Which modules there are, and who may use them.', [], () => world.read(catalogue)),
  grantModule: lasting('A user may use one more module.', [USER, GRANTED], (signum, id) => {
    if (!isModule(world, id)) throw new Error(`There is no module ${id}`);
    world.change(catalogue, ({ granted }) => {
      granted[signum] = [...new Set([...(granted[signum] ?? []), id])];
    });
  }),
  withdrawModule: lasting('A user may not use a module any more.', [USER, GRANTED_OR_ALL], (signum, id?) => {
    world.change(catalogue, ({ granted }) => {
      granted[signum] = (granted[signum] ?? []).filter((one) => id && one !== id);
    });
  }),
  letModuleDisable: lasting(
    'A module switches others off for everybody who has it.',
    [GRANTED, lines('Ids of the others', AMERICAS)],
    (id, others) => {
      world.change(catalogue, ({ modules }) => {
        const index = modules.findIndex((module) => module.id === id);
        const module = modules[index];
        if (!module) throw new Error(`There is no module ${id}`);
        modules[index] = { ...module, disable: others };
      });
    },
  ),
});
