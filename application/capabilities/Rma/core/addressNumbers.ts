import type { Statement } from '../../../../device/sqlite';
import { writeRows } from './writeRows';

/** The phone's number for each address that was entered on it and ordered for. */
const MAKE_ROOM: Statement = {
  sql: 'CREATE TABLE IF NOT EXISTS kept_addresses (address_id INTEGER PRIMARY KEY, correlation_id TEXT)',
};

/**
 * Once the server gives such an address another number, the orders that only the phone has still go there. For all other
 * addresses nothing is searched: the server may send thousands.
 */
const FOLLOW_THE_SERVER = {
  kept_address_added: 'INSERT',
  kept_address_changed: 'UPDATE OF address_id',
};

const triggers = Object.entries(FOLLOW_THE_SERVER).map(([name, event]) => ({
  sql: `CREATE TRIGGER IF NOT EXISTS ${name} AFTER ${event} ON address
    WHEN new.address_id > 0 AND new.user_def22 IN (SELECT correlation_id FROM kept_addresses) BEGIN
      UPDATE request SET address_id = new.address_id
      WHERE address_id IN (SELECT address_id FROM kept_addresses WHERE correlation_id = new.user_def22);
    END`,
}));

export const rememberAddress = (addressId: number, correlationId: string): readonly Statement[] => [
  MAKE_ROOM,
  ...triggers,
  { sql: 'REPLACE INTO kept_addresses VALUES (?, ?)', parameters: [addressId, correlationId] },
];

const NUMBER_NOW = `SELECT address_id FROM address
  WHERE user_def22 = (SELECT correlation_id FROM kept_addresses WHERE address_id = ?)`;

/** If the server knows the address by now, the orders that have the phone's number for it get the server's. */
export const followAddress = (addressId: number): Statement => ({
  sql: `UPDATE request SET address_id = (${NUMBER_NOW}) WHERE address_id = ?`,
  parameters: [addressId, addressId],
});

/** The present number of an address that was chosen by the phone's number. */
export async function numberNow(addressId: string): Promise<string> {
  const [found] = (await writeRows([MAKE_ROOM, { sql: NUMBER_NOW, parameters: [addressId] }])).at(-1)?.rows ?? [];
  return String(found?.address_id ?? addressId);
}
