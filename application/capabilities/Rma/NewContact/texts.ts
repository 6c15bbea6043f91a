export const newContactTexts = {
  NewRma: {
    NewContact: {
      Title: 'New Contact',
      FirstName: 'Contact First name',
      LastName: 'Contact Last Name',
      Phone: 'Phone',
      Email: 'Email',
      NotSaved: 'The contact was not saved. What you typed is still there: please try again.',
    },
  },
};
