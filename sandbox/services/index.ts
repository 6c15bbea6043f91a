import type { Service } from '../service';

/** Every service of the platform. The first one that knows a path answers it. */
export const services: readonly Service[] = [];
