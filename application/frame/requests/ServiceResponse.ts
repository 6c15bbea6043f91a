/** Why a call failed: with the HTTP status, or without one when no answer was at fault. */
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

/** What every service client answers, in place of throwing. */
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
