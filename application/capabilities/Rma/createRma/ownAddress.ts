import type { Statement } from '../../../../device/sqlite';
import { keepRowsOf } from '../../../data/databases';
import { followAddress, rememberAddress } from '../core/addressNumbers';
import { insertRow } from '../core/insertRow';
import type { DeliveryAddress } from './lookups';

/**
 * Writes an order, together with its address if that was entered on this phone: a new database may lack it. All others
 * come from the server.
 */
export function withOwnAddress(address: DeliveryAddress, order: readonly Statement[]): readonly Statement[] {
  const { address_user_def22, place_address_user_def22, place_id, ...row } = address;
  const { address_id = 0, address_type, created_by, created_dttm } = row;
  if (address_id >= 0 || !address_user_def22 || !place_address_user_def22 || !created_dttm) return order;
  const link = { place_id, address_id, address_type, created_by, created_dttm };
  return [
    insertRow('address', { ...row, user_def22: address_user_def22 }),
    insertRow('place_address', { ...link, user_def22: place_address_user_def22 }),
    ...keepRowsOf(created_dttm),
    ...rememberAddress(address_id, address_user_def22),
    ...order,
    followAddress(address_id),
  ];
}
