import type { Service } from '../server';

/** Every service of the platform. The first one that knows a path answers it. */
export const services: readonly Service[] = [];
