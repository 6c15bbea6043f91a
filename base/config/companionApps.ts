/** An entry for a companion app in the menu. */
export interface CompanionAppEntry {
  /** The app's id in the maker's catalogue. */
  readonly id: string;
  readonly title: string;
  /** Only members of these groups see the entry. Without groups everybody does. */
  readonly idmGroups?: readonly string[];
}

export const companionAppEntries = (given: string): readonly CompanionAppEntry[] => (given ? JSON.parse(given) : []);

/** The apps in the sandbox's catalogue. */
export const sandboxApps: readonly CompanionAppEntry[] = [
  { id: '5c0000000000000000000a01', title: 'Site photos' },
  { id: '5c0000000000000000000a02', title: 'Cable check', idmGroups: ['idm-0e0000000001'] },
  { id: '5c0000000000000000000a03', title: 'Tower safety', idmGroups: ['idm-0e0000000001'] },
  { id: '5c0000000000000000000a04', title: 'QUORIN', idmGroups: ['idm-0e0000000001'] },
  { id: '5c0000000000000000000a05', title: 'E-QUORIN', idmGroups: ['idm-0e0000000001'] },
  { id: '5c0000000000000000000a06', title: 'Battery log' },
];
