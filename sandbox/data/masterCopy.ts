import { randomUUID } from 'node:crypto';
import { rmSync } from 'node:fs';
import type { Person } from '../people';
import { allAnew } from './changes';
import { type Content, fillModuleDatabase } from './moduleDatabase';
import { type Frame, operationOf } from './operations';
import { BUSINESS_TABLES } from './schema';
import { quoted, SqliteFile, type Value } from './sqlite';

/** The back end's own tables. They are in the same file as the business data, so that one transaction covers both. */
const OWN_TABLES = `
CREATE TABLE IF NOT EXISTS server_phone (device_id TEXT PRIMARY KEY);
CREATE TABLE IF NOT EXISTS server_operation (
  transaction_id TEXT PRIMARY KEY, name TEXT, received TEXT, refusal TEXT, frame TEXT
);
CREATE TABLE IF NOT EXISTS server_accepted (statements TEXT);
CREATE TABLE IF NOT EXISTS server_package (id TEXT, device_id TEXT, statements TEXT, failure TEXT);
`;

const FORGET_REFUSALS = `UPDATE request SET cust_error_status = NULL, cust_error_message = NULL
  WHERE req_status <> 'PENDING'`;

export interface SyncPackage {
  readonly id: string;
  readonly queryPackages: readonly string[];
}

export interface ReceivedOperation {
  readonly name: string;
  readonly received: string;
  readonly refusal: string | null;
  readonly frame: Frame;
}

interface Outcome {
  /** Why the operation was refused, for the user to read. */
  readonly refusal?: string;
  /** Whether the phones have something new to fetch. */
  readonly isNews: boolean;
}

interface StoredPackage {
  readonly id: string;
  readonly device_id: string;
  readonly statements: string;
  readonly failure: string | null;
}

/** The back end's own copy of one user's module database, with the changes that phones have not fetched yet. */
export class MasterCopy {
  private last: Promise<unknown> = Promise.resolve();

  private constructor(
    private readonly path: string,
    private readonly file: SqliteFile,
    private readonly personId: string,
  ) {}

  static async open(path: string, person: Person, content?: Content): Promise<MasterCopy> {
    const file = await SqliteFile.open(path);
    file.confine();
    const [found] = await file.all(`SELECT name FROM sqlite_master WHERE name = 'server_package'`);
    if (!found) await fillModuleDatabase(file, person, content);
    await file.script(OWN_TABLES);
    const sql = 'SELECT person_id FROM person WHERE sso_user_id = ?';
    const [user] = await file.all<{ person_id: string }>(sql, [person.signum]);
    return new MasterCopy(path, file, user?.person_id ?? '');
  }

  /** Writes an encrypted copy for a phone. From then on the phone gets every change. */
  writeCopy(target: string, key: string, deviceId: string): Promise<void> {
    return this.inTurn(async () => {
      rmSync(target, { force: true });
      const copy = await SqliteFile.open(target, { key });
      try {
        await copy.script(`PRAGMA journal_mode = off; ATTACH ${quoted(this.path)} AS master KEY ''; BEGIN;`);
        await copy.script(BUSINESS_TABLES);
        for (const { name } of await copy.all(`SELECT name FROM sqlite_master WHERE type = 'table'`)) {
          await copy.script(`INSERT INTO main.${name} SELECT * FROM master.${name}`);
        }
        await copy.script('COMMIT');
      } finally {
        await copy.close();
      }
      await this.file.all('INSERT OR IGNORE INTO server_phone VALUES (?)', [deviceId]);
    });
  }

  /**
   * Accepts or refuses an operation, and answers the same if it arrives again. An accepted one is carried out later: a
   * new database that a phone gets before that lacks it. With a planned refusal it refuses the operation in any case,
   * and accepts it the next time.
   */
  receive(frame: Frame, plannedRefusal?: string): Promise<Outcome> {
    const id = frame.mTransactionId ?? frame.MTransactionId ?? randomUUID();
    const operation = operationOf(frame);
    return this.onceCarriedOut(() =>
      this.file.transaction(async () => {
        const [known] = await this.file.all<{ refusal: string | null }>(
          'SELECT refusal FROM server_operation WHERE transaction_id = ?',
          [id],
        );
        if (known) return { refusal: known.refusal ?? undefined, isNews: false };
        if (plannedRefusal !== undefined) return { refusal: plannedRefusal, isNews: false };

        const verdict = await operation.decide(frame, this.file, this.personId);
        const refusal = 'refusal' in verdict ? verdict.refusal : undefined;
        const changes = 'changes' in verdict ? verdict.changes : [];
        const isNews = changes.length > 0;
        if (isNews) await this.file.all('INSERT INTO server_accepted VALUES (?)', [JSON.stringify(changes)]);
        await this.file.all('INSERT INTO server_operation VALUES (?, ?, ?, ?, ?)', [
          id,
          operation.name,
          new Date().toISOString(),
          refusal ?? null,
          JSON.stringify(frame),
        ]);
        return { refusal, isNews };
      }),
    );
  }

  /** Writes returns and contracts anew, as a user wishes. Only orders keep their refusals. */
  synchronise(): Promise<void> {
    return this.onceCarriedOut(() =>
      this.file.transaction(async () => {
        await this.file.script(FORGET_REFUSALS);
        await this.publish(await allAnew(this.file));
      }),
    );
  }

  /** Makes a change that begins in the back end. */
  change(statements: readonly string[]): Promise<void> {
    return this.onceCarriedOut(async () => {
      await this.file.transaction(() => this.publish(statements));
    });
  }

  /** Sends statements to the phones only, even wrong ones. */
  send(statements: readonly string[]): Promise<void> {
    return this.inTurn(() => this.pack(statements));
  }

  /** The packages that a phone has neither confirmed nor given up, oldest first. */
  waitingFor(deviceId: string): Promise<SyncPackage[]> {
    return this.onceCarriedOut(async () => {
      const packages = await this.file.all<StoredPackage>(
        'SELECT id, statements FROM server_package WHERE device_id = ? AND failure IS NULL ORDER BY rowid',
        [deviceId],
      );
      return packages.map(({ id, statements }) => ({ id, queryPackages: JSON.parse(statements) }));
    });
  }

  confirm(ids: readonly string[]): Promise<void> {
    return this.inTurn(() =>
      this.file.each(
        'DELETE FROM server_package WHERE id = ?',
        ids.map((id) => [id]),
      ),
    );
  }

  markFailed(failures: readonly { readonly id: string; readonly message: string }[]): Promise<void> {
    return this.inTurn(() =>
      this.file.each(
        'UPDATE server_package SET failure = ? WHERE id = ?',
        failures.map(({ id, message }) => [message, id]),
      ),
    );
  }

  /** Called when the phone no longer has the database. */
  forgetPhone(deviceId: string): Promise<void> {
    return this.inTurn(async () => {
      await this.file.all('DELETE FROM server_phone WHERE device_id = ?', [deviceId]);
      await this.file.all('DELETE FROM server_package WHERE device_id = ?', [deviceId]);
    });
  }

  operations(): Promise<ReceivedOperation[]> {
    return this.inTurn(async () => {
      const rows = await this.file.all<Omit<ReceivedOperation, 'frame'> & { readonly frame: string }>(
        'SELECT name, received, refusal, frame FROM server_operation ORDER BY rowid',
      );
      return rows.map((row) => ({ ...row, frame: JSON.parse(row.frame) }));
    });
  }

  failures(): Promise<{ readonly id: string; readonly message: string }[]> {
    return this.inTurn(() =>
      this.file.all('SELECT id, failure AS message FROM server_package WHERE failure IS NOT NULL ORDER BY rowid'),
    );
  }

  /** Whether a phone has this database and gets its changes. */
  isOn(deviceId: string): Promise<boolean> {
    return this.inTurn(async () => {
      const found = await this.file.all('SELECT 1 FROM server_phone WHERE device_id = ?', [deviceId]);
      return found.length > 0;
    });
  }

  read(sql: string, given?: readonly Value[]) {
    return this.onceCarriedOut(() => this.file.all(sql, given));
  }

  close(): Promise<void> {
    return this.inTurn(() => this.file.close());
  }

  private async publish(statements: readonly string[]): Promise<void> {
    if (statements.length === 0) return;
    await this.file.script(statements.join(';\n'));
    await this.pack(statements);
  }

  private async pack(statements: readonly string[]) {
    const phones = await this.file.all<{ device_id: string }>('SELECT device_id FROM server_phone');
    const packages = phones.map(({ device_id }) => [randomUUID(), device_id, JSON.stringify(statements), null]);
    await this.file.each('INSERT INTO server_package VALUES (?, ?, ?, ?)', packages);
  }

  /** Carries out what was accepted, and then does the work. */
  private onceCarriedOut<T>(work: () => Promise<T>): Promise<T> {
    return this.inTurn(async () => {
      const accepted = await this.file.all<{ statements: string }>('SELECT statements FROM server_accepted');
      if (accepted.length > 0) {
        await this.file.transaction(async () => {
          for (const { statements } of accepted) await this.publish(JSON.parse(statements));
          await this.file.script('DELETE FROM server_accepted');
        });
      }
      return work();
    });
  }

  private inTurn<T>(work: () => Promise<T>): Promise<T> {
    const turn = this.last.then(work);
    this.last = turn.catch(() => {});
    return turn;
  }
}
