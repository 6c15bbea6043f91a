import { Primary, Secondary } from './palette';

/** The maker's colours, for parts that look the same in both themes. */
export const BrandColors = { Primary, Secondary } as const;
