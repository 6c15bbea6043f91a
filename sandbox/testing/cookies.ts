interface Cookie {
  readonly name: string;
  readonly value: string;
  readonly path: string;
  /** Whether it has an end of its own, and does not go with its browser or app. */
  readonly lasts: boolean;
}

/** The cookies of one browser or phone. It follows the rules that matter for a single host. */
export class Cookies {
  private readonly all = new Map<string, Cookie>();

  keep(answer: Response): void {
    for (const line of answer.headers.getSetCookie()) {
      const [pair = '', ...attributes] = line.split(/; */);
      const at = pair.indexOf('=');
      const name = pair.slice(0, at);
      const path = attributes.find((one) => /^path=/i.test(one))?.slice(5) ?? '/';
      const isOver = attributes.some((attribute) => /^(max-age=0|expires=thu, 01 jan 1970.*)$/i.test(attribute));
      const lasts = attributes.some((attribute) => /^(max-age|expires)=/i.test(attribute));
      if (isOver) this.all.delete(`${path} ${name}`);
      else this.set({ name, path, lasts, value: pair.slice(at + 1) });
    }
  }

  set(cookie: Cookie): void {
    this.all.set(`${cookie.path} ${cookie.name}`, cookie);
  }

  /** The cookies for an address. Those with the longest path come first. */
  for(url: string): readonly Cookie[] {
    const place = `${new URL(url).pathname}/`;
    return [...this.all.values()]
      .filter(({ path }) => path === '/' || place.startsWith(`${path}/`))
      .sort((one, other) => other.path.length - one.path.length);
  }

  header = (url: string): string =>
    this.for(url)
      .map(({ name, value }) => `${name}=${value}`)
      .join('; ');

  /** The browser or app is closed. */
  close(): void {
    for (const [key, { lasts }] of this.all) if (!lasts) this.all.delete(key);
  }

  clear(): void {
    this.all.clear();
  }
}
