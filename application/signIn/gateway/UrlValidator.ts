/** Checks an address that a gateway has sent. */
export class UrlValidator {
  constructor(private readonly url = '') {}

  getOrigin(): string {
    return /^https?:\/\/[^/]*/i.exec(this.url)?.[0] ?? '';
  }

  isValidated(): boolean {
    return /(ftp|https?):\/\/\S/.test(this.url);
  }
}
