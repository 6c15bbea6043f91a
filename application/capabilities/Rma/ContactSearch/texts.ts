export const contactSearchTexts = {
  NewRma: {
    ContactSearchList: {
      Title: 'Contacts',
      FirstNameColumn: 'Contact First Name',
      LastNameColumn: 'Contact Last Name',
      PhoneColumn: 'Phone',
      EmailColumn: 'Email',
    },
  },
};
