import type { SearchColumns } from '../../../../components/SearchScreen';
import type { Contact } from '../createRma/rows';

type Text = string | null;

export interface ContactRow {
  readonly itemUniqueKey: number;
  readonly ContactId: number;
  readonly FirstName: Text;
  readonly LastName: Text;
  readonly Phone: Text;
  readonly Email: Text;
  readonly checked?: boolean;
}

export const COLUMNS_TO_DISPLAY_IN_SEARCH_LIST: SearchColumns<ContactRow> = {
  FirstName: 'NewRma.ContactSearchList.FirstNameColumn',
  LastName: 'NewRma.ContactSearchList.LastNameColumn',
  Phone: 'NewRma.ContactSearchList.PhoneColumn',
  Email: 'NewRma.ContactSearchList.EmailColumn',
};

/** A contact may be linked to a place twice, so the key of a row is that of the link. */
export const SQL_QUERY = `
SELECT place_contact.rowid AS itemUniqueKey, contact.contact_sequence AS ContactId, contact.first_name AS FirstName,
  contact.last_name AS LastName, contact.phone AS Phone, contact.email_address AS Email
FROM place_contact JOIN contact ON contact.contact_sequence = place_contact.contact_sequence
WHERE place_contact.place_id = ?`;

/**
 * What the RMA's form gets: a label, the contact's id and the person. The id may become that of somebody else when the
 * server sends its own contacts.
 */
export const chosenContact = (id: number, person: Contact) =>
  [[person.first_name, person.last_name, person.phone].map((line) => line ?? '').join('\n'), id, person] as const;

export type ChosenContact = ReturnType<typeof chosenContact>;
