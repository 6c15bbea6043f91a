/** The address that a service client asks. */
export class ServiceUrl {
  constructor(private readonly address: string) {}

  toString(): string {
    return this.address;
  }
}
