import { Logger } from '../../../base/log/Logger';

const logger = new Logger('CustomDataResolvers');

/** One thing that a capability offers to a core screen: by its name, or by the key of a text. */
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
 * Lists that capabilities hand to core screens, which know no capability: the feedback form offers the customers of
 * site analytics. A further resolver of the same key takes the place of the first.
 */
export const CustomDataResolvers = {
  Resolver,
  CustomDataItem,
  register: (resolver: Pick<Resolver, 'key' | 'resolve'>): void => void resolvers.set(resolver.key, resolver),
  deregister: ({ key }: Pick<Resolver, 'key'>): void => void resolvers.delete(key),
  /** What all of them offer, in the order in which they were registered. One that fails offers nothing. */
  executeResolversAsync: async (): Promise<readonly CustomDataItem[]> =>
    (await Promise.all([...resolvers.values()].map(itemsOf))).flat(),
};
