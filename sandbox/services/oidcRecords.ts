import type { Adapter, AdapterPayload } from 'oidc-provider';
import { type World, worldPart } from '../world';

interface Stored {
  readonly payload: AdapterPayload;
  readonly until: number;
}

const records = worldPart<Record<string, Stored>>('directoryRecords', () => ({}));

/** Keeps the identity provider's sessions, codes and grants in the world, so that a restart signs nobody out. */
export class OidcRecords implements Adapter {
  constructor(
    private readonly world: World,
    private readonly kind: string,
  ) {}

  async upsert(id: string, payload: AdapterPayload, expiresIn = Number.MAX_SAFE_INTEGER) {
    const now = Date.now();
    this.world.change(records, (all) => {
      for (const [key, { until }] of Object.entries(all)) if (until < now) delete all[key];
      all[this.key(id)] = { payload, until: now + expiresIn * 1000 };
    });
  }

  async find(id: string) {
    const record = this.world.read(records)[this.key(id)];
    return record && record.until > Date.now() ? record.payload : undefined;
  }

  async findByUid(uid: string) {
    return this.own(this.world.read(records)).find(([, { payload }]) => payload.uid === uid)?.[1].payload;
  }

  async findByUserCode() {
    return undefined;
  }

  async consume(id: string) {
    this.world.change(records, (all) => {
      const record = all[this.key(id)];
      if (record) record.payload.consumed = Math.floor(Date.now() / 1000);
    });
  }

  async destroy(id: string) {
    this.world.change(records, (all) => delete all[this.key(id)]);
  }

  async revokeByGrantId(grantId: string) {
    this.world.change(records, (all) => {
      for (const [key, { payload }] of this.own(all)) if (payload.grantId === grantId) delete all[key];
    });
  }

  private own(all: Readonly<Record<string, Stored>>) {
    return Object.entries(all).filter(([key]) => key.startsWith(this.key('')));
  }

  private key(id: string) {
    return `${this.kind}:${id}`;
  }
}
