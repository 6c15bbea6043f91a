import { replace } from '../changes';
import type { Row, SqliteFile } from '../sqlite';
import { type Given, orNothing, record, text } from './operation';

interface Settled {
  readonly id: number | null;
  readonly changes: readonly string[];
}

/**
 * Finds the delivery address of an order. An address that was entered on the phone arrives with the first order that
 * uses it, and gets its number here. An order without address goes to the place's own.
 */
export async function settleAddress(master: SqliteFile, given: Given, placeId: string, stamps: Row): Promise<Settled> {
  const correlationId = text(given.correlationId);
  const [known] = await master.all<{ address_id: number }>(
    `SELECT address_id FROM address JOIN place_address USING (address_id)
     WHERE place_id = ?1 AND (address_id = ?2 OR address.user_def22 = ?3 OR (?2 = '' AND place_address.address_type = 'DEFAULT'))`,
    [placeId, text(given.addressId), correlationId],
  );
  if (known) return { id: known.address_id, changes: [] };
  const link = record(given.placeAddress);
  if (!correlationId || !text(link.correlationId)) return { id: null, changes: [] };

  const [last] = await master.all<{ id: number }>('SELECT max(address_id) AS id FROM address');
  const address_id = (last?.id ?? 0) + 1;
  const address_type = orNothing(link.type);
  const address: Row = {
    address_id,
    name: orNothing(given.name),
    address_type,
    address: orNothing(given.address),
    second_address: orNothing(given.secondAddress),
    third_address: orNothing(given.thirdAddress),
    zippost: orNothing(given.postalCode),
    city: orNothing(given.city),
    country: orNothing(given.country),
    state_prov: orNothing(given.state),
    active: 'Y',
    ...stamps,
  };
  return {
    id: address_id,
    changes: [
      ...replace('address', { user_def22: correlationId }, address),
      ...replace(
        'place_address',
        { user_def22: text(link.correlationId) },
        { place_id: placeId, address_id, address_type, ...stamps },
      ),
    ],
  };
}
