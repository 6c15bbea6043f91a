import { Logger } from '../../../../base/log/Logger';
import { paramsOf } from '../../../../base/navigation';
import { DataAccess } from '../../../data/access';
import { countedBy } from '../../../frame/actions/counted';
import { closingBoth, type Lookup, placeOf } from '../core/lookup/lookup';
import { type ContactRow, chosenContact, COLUMNS_TO_DISPLAY_IN_SEARCH_LIST as columns, SQL_QUERY } from './contacts';
import { contactSearchSlice } from './slice';

const types = contactSearchSlice.actions;

/** Searches the contacts of the new RMA's place. */
export const contactLookup: Lookup<ContactRow> = {
  slice: contactSearchSlice,
  types,
  counted: countedBy(contactSearchSlice, (result) => types.loading({ result }), new Logger('ContactSearch')),
  clear: types.resetState,
  columns,
  read: (state) => DataAccess.sql.fetchDataFromLocalStorage<ContactRow>(SQL_QUERY, [placeOf(state)]),
  handOver: ({ ContactId, FirstName, LastName, Phone, Email }, navigation) =>
    paramsOf<'ContactSearch'>(navigation).onSelectItemInSearchAction?.(
      ...chosenContact(ContactId, { first_name: FirstName, last_name: LastName, phone: Phone, email_address: Email }),
    ),
  count: ({ ContactId }) => ({ action: 'Contact selected', label: String(ContactId) }),
  openForm: (navigation) =>
    navigation.navigate('NewContact', {
      newContactBackAction: closingBoth(navigation, paramsOf<'ContactSearch'>(navigation).onSelectItemInSearchAction),
    }),
};
