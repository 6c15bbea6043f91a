import { Logger } from '../../../../base/log/Logger';
import { type Navigation, paramsOf } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import type { SqlParameter, Statement } from '../../../../device/sqlite';
import { keepRowsOf } from '../../../data/databases';
import { countedBy } from '../../../frame/actions/counted';
import { chosenContact } from '../ContactSearch/contacts';
import { enteredAs } from '../core/enteredAs';
import { handBack, placeOf } from '../core/lookup/lookup';
import { getCurrentDate, getFsmUserAsync } from '../core/RmaManager';
import { stampsOf } from '../core/stamps';
import { writeRows } from '../core/writeRows';
import type { Contact } from '../createRma/rows';
import { type ContactInputs, newContactSlice } from './slice';

const types = newContactSlice.actions;
const counted = countedBy(newContactSlice, (result) => types.LOADING({ result }), new Logger('NewContact'));

/** The server's own numbers are smaller. If one of its contacts came with a number in use, its package would fail. */
const OWN_NUMBERS_FROM = 1_000_000_000;

const NEWEST = 'SELECT MAX(contact_sequence) AS ContactId FROM contact';
const insertContact = (row: Readonly<Record<string, SqlParameter>>): Statement => ({
  sql: `INSERT INTO contact (contact_sequence, ${Object.keys(row).join(', ')})
    SELECT MAX(COALESCE(MAX(contact_sequence), 0), ${OWN_NUMBERS_FROM}) + 1${', ?'.repeat(Object.keys(row).length)}
    FROM contact`,
  parameters: Object.values(row),
});
const INSERT_PLACE_CONTACT_QUERY = `INSERT INTO place_contact (contact_sequence, place_id, created_by, created_dttm,
    bill_to_contact, role_type, ship_to_contact)
  SELECT MAX(contact_sequence), ?, ?, ?, 'N', 'PRIMARY', 'N' FROM contact`;

/** The column of each input. */
const COLUMNS: Readonly<Record<keyof ContactInputs, keyof Contact>> = {
  firstName: 'first_name',
  lastName: 'last_name',
  phone: 'phone',
  email: 'email_address',
};

/** Adds a contact to a place and answers their id. */
async function addContact(placeId: string, contact: Contact): Promise<number> {
  const { personId } = await getFsmUserAsync();
  const now = getCurrentDate();
  const stamps = stampsOf({ personId, now });
  const results = await writeRows([
    insertContact({ ...contact, ...stamps }),
    { sql: INSERT_PLACE_CONTACT_QUERY, parameters: [placeId, stamps.created_by, now] },
    ...keepRowsOf(now),
    { sql: NEWEST },
  ]);
  return Number(results.at(-1)?.rows[0]?.ContactId);
}

export const save = (navigation: Navigation): AppThunk<Promise<unknown>> =>
  counted(async (dispatch, getState) => {
    const contact = enteredAs(sliceOf(getState(), newContactSlice).inputs, COLUMNS);
    const id = await addContact(placeOf(getState()), contact);
    dispatch(types.save());
    const { newContactBackAction: take } = paramsOf<'NewContact'>(navigation);
    dispatch(handBack(navigation, take?.(...chosenContact(id, contact))));
  }, t('NewRma.NewContact.NotSaved'));
