import { lasting } from './control';
import { choice } from './fields';
import { type World, worldPart } from './world';

/** The groups that give access to parts of the app. */
export const GROUPS = {
  customers: 'idm-0c0000000001',
  engineers: 'idm-0e0000000001',
  /** Has access to the tools for developers and support. */
  support: 'idm-7b1e05c8ae2f',
} as const;

export type Role = "A customer's user" | 'A field engineer' | 'A member of the support group';

export interface Person {
  /** The user id, in upper case. */
  readonly signum: string;
  readonly role: Role;
  readonly firstName: string;
  readonly lastName: string;
  readonly email: string;
  readonly phone: string;
  readonly groups: readonly string[];
  readonly userType: 'internal' | 'external' | 'both';
}

export const seededPeople: readonly Person[] = [
  {
    signum: 'CUSTOMER',
    role: "A customer's user",
    firstName: 'Customer',
    lastName: 'User',
    email: 'customer.user@example.com',
    phone: '+1 555 0100',
    groups: [GROUPS.customers],
    userType: 'external',
  },
  {
    signum: 'ENGINEER',
    role: 'A field engineer',
    firstName: 'Field',
    lastName: 'Engineer',
    email: 'field.engineer@example.com',
    phone: '+1 555 0101',
    groups: [GROUPS.engineers],
    userType: 'internal',
  },
  {
    signum: 'SUPPORT',
    role: 'A member of the support group',
    firstName: 'Support',
    lastName: 'Member',
    email: 'support.member@example.com',
    phone: '+1 555 0102',
    groups: [GROUPS.engineers, GROUPS.support],
    userType: 'internal',
  },
];

export const people = worldPart('people', () => [...seededPeople]);

export const findPerson = (world: World, signum: string): Person | undefined =>
  world.read(people).find((person) => person.signum === signum.toUpperCase());

export const USERS: Readonly<Record<string, string>> = Object.fromEntries(
  seededPeople.map(({ role, signum }) => [role, signum]),
);
export const USER = choice('Who', USERS);
export const USER_OR_ALL = choice<string | undefined>('Who', { Everybody: undefined, ...USERS });

export const peopleControls = (world: World) => ({
  changePerson: lasting(
    'A user belongs to other groups, which open other parts of the app.',
    [
      USER,
      {
        groups: choice('Groups', {
          customers: [GROUPS.customers],
          'field engineers': [GROUPS.engineers],
          'field engineers and support': [GROUPS.engineers, GROUPS.support],
        }),
      },
    ],
    (signum, changes: Partial<Person>) => {
      world.change(people, (all) => {
        const index = all.findIndex((person) => person.signum === signum);
        const person = all[index];
        if (!person) throw new Error(`Nobody is called ${signum}`);
        all[index] = { ...person, ...changes, signum };
      });
    },
  ),
});
