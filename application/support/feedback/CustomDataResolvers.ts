import { Logger } from '../../../base/log/Logger';

const logger = new Logger('CustomDataResolvers');

/** An entry that a capability offers on a core screen. It shows a name, or the text of a key. */
class CustomDataItem {
  constructor(
    private readonly label: string,
    private readonly labelKey = '',
  ) {}

  getLabel = () => this.label;
  getLabelKey = () => this.labelKey;
}

interface ResolverParts<Source> {
  readonly key: string;
  readonly fetchData: () => Promise<Source>;
  readonly processData: (source: Source) => readonly CustomDataItem[];
}

class Resolver<Source = unknown> {
  readonly key: string;
  readonly resolve: () => Promise<readonly CustomDataItem[]>;

  constructor({ key, fetchData, processData }: ResolverParts<Source>) {
    this.key = key;
    this.resolve = async () => processData(await fetchData());
  }
}

const resolvers = new Map<string, Pick<Resolver, 'key' | 'resolve'>>();

async function itemsOf({ key, resolve }: Pick<Resolver, 'key' | 'resolve'>): Promise<readonly CustomDataItem[]> {
  try {
    return await resolve();
  } catch (error) {
    logger.warn(`${key}: ${Logger.formatErrorLog(error)}`);
    return [];
  }
}

/**
 * Core screens cannot import capabilities, so capabilities register here what they offer them. For instance, the
 * feedback form lists the customers of site analytics. A new resolver replaces the one with the same key.
 */
export const CustomDataResolvers = {
  Resolver,
  CustomDataItem,
  register: (resolver: Pick<Resolver, 'key' | 'resolve'>): void => void resolvers.set(resolver.key, resolver),
  deregister: ({ key }: Pick<Resolver, 'key'>): void => void resolvers.delete(key),
  /** All entries, in the order in which their resolvers were registered. A resolver that fails adds none. */
  executeResolversAsync: async (): Promise<readonly CustomDataItem[]> =>
    (await Promise.all([...resolvers.values()].map(itemsOf))).flat(),
};
