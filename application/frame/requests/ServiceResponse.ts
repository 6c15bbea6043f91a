/** Why a call failed. It has the HTTP status, unless the call failed without an answer. */
export class ServiceError {
  constructor(
    readonly status?: number,
    readonly message?: string,
  ) {}

  json() {
    return { status: this.status, message: this.message };
  }

  toString(): string {
    return JSON.stringify(this.json());
  }
}

/** Every service client answers this, and does not throw. */
// biome-ignore lint/suspicious/noExplicitAny: a client that names no type leaves its payload to the caller.
export class ServiceResponse<Payload = any> {
  readonly statusCode: number;

  constructor(
    readonly ok: boolean,
    readonly payload?: Payload,
    readonly error?: ServiceError,
    statusCode = 200,
  ) {
    this.statusCode = error?.status || statusCode;
  }

  json() {
    return { ok: this.ok, payload: this.payload, error: this.error, statusCode: this.statusCode };
  }

  toString(): string {
    return JSON.stringify(this.json());
  }
}
