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

export const COLUMNS_TO_DISPLAY_IN_SEARCH_LIST: SearchColumns = {
  FirstName: 'NewRma.ContactSearchList.FirstNameColumn',
  LastName: 'NewRma.ContactSearchList.LastNameColumn',
  Phone: 'NewRma.ContactSearchList.PhoneColumn',
  Email: 'NewRma.ContactSearchList.EmailColumn',
};

/** Somebody may be linked to a place twice, so a row is told by its link. */
export const SQL_QUERY = `
SELECT place_contact.rowid AS itemUniqueKey, contact.contact_sequence AS ContactId, contact.first_name AS FirstName,
  contact.last_name AS LastName, contact.phone AS Phone, contact.email_address AS Email
FROM place_contact JOIN contact ON contact.contact_sequence = place_contact.contact_sequence
WHERE place_contact.place_id = ?`;

/**
 * What the form of an RMA gets of its contact: a label, the id, and who it is. The id may come to mean somebody else
 * when the server brings its own contacts.
 */
export const chosenContact = (id: number, person: Contact) =>
  [[person.first_name, person.last_name, person.phone].map((line) => line ?? '').join('\n'), id, person] as const;

export type ChosenContact = ReturnType<typeof chosenContact>;
