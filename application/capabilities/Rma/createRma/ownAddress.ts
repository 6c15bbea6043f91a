import type { Statement } from '../../../../device/sqlite';
import { keepRowsOf } from '../../../data/databases';
import { insertRow } from '../core/insertRow';
import type { DeliveryAddress } from './lookups';

/** Writes an address that was entered on this phone, for a database without it. The server knows all others. */
export function ownAddress(address: DeliveryAddress): readonly Statement[] {
  const { address_id = 0, address_user_def22, place_address_user_def22, created_dttm } = address;
  if (address_id >= 0 || !address_user_def22 || !place_address_user_def22 || !created_dttm) return [];
  const { name, second_address, third_address, zippost, city, country, state_prov } = address;
  const { place_id, address_type, created_by } = address;
  const shared = { address_id, address_type, created_by, created_dttm };
  const street = { address: address.address, second_address, third_address, zippost, city, country, state_prov };
  return [
    insertRow('address', { ...shared, name, ...street, user_def22: address_user_def22 }),
    insertRow('place_address', { ...shared, place_id, user_def22: place_address_user_def22 }),
    ...keepRowsOf(created_dttm),
  ];
}
