import type { OpenLink } from './contract';

const OPENABLE = /^(https?|mailto|tel|market):/i;

export const isOpenable = (url: string): boolean => OPENABLE.test(url);

/** Addresses often come from a server. Unchecked, they could start anything on the phone. */
export const openingOnlyOpenable =
  (open: OpenLink): OpenLink =>
  async (url) => {
    if (!isOpenable(url)) throw new Error('The app opens no address of this kind');
    await open(url);
  };
