import { Logger } from '../../../../base/log/Logger';
import { DataAccess } from '../../../data/access';
import { loadingCounter } from '../../../frame/slices/loading';
import { type Lookup, placeOf } from '../core/lookup/lookup';
import { type ContactRow, chosenContact, COLUMNS_TO_DISPLAY_IN_SEARCH_LIST as columns, SQL_QUERY } from './contacts';
import { contactSearchSlice } from './slice';

const types = contactSearchSlice.actions;

/** A search among the contacts of the new RMA's place. */
export const contactLookup: Lookup<ContactRow> = {
  slice: contactSearchSlice,
  types,
  counter: loadingCounter(contactSearchSlice, (result) => types.loading({ result })),
  logger: new Logger('ContactSearch'),
  clear: types.resetState,
  columns,
  read: (state) => DataAccess.sql.fetchDataFromLocalStorage<ContactRow>(SQL_QUERY, [placeOf(state)]),
  handOver: ({ ContactId, FirstName, LastName, Phone, Email }, { onSelectItemInSearchAction: take }) =>
    take?.(
      ...chosenContact(ContactId, { first_name: FirstName, last_name: LastName, phone: Phone, email_address: Email }),
    ),
  count: ({ ContactId }) => ({ action: 'Contact selected', label: String(ContactId) }),
  form: { routeName: 'NewContact', callback: 'newContactBackAction' },
};
