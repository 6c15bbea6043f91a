export const newShipToTexts = {
  NewRma: {
    NewShipTo: {
      Title: 'New Delivery Address',
      AddressId: 'Address Id',
      CustomerName: 'Customer Name',
      SiteType: 'Site Type',
      Address: 'Address',
      PostalCode: 'Postal Code',
      City: 'City',
      Country: 'Country',
      StateProv: 'State Prov',
      NotSaved: 'The address was not saved. What you typed is still there: please try again.',
    },
  },
};
