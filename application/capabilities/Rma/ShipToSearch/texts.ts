export const shipToSearchTexts = {
  NewRma: {
    ShipToSearchList: {
      Title: 'Delivery Address Search',
      AddressIdColumn: 'Address Id',
      CustomerNameColumn: 'Customer Name',
      SiteTypeColumn: 'Site Type',
      FullAddressColumn: 'Full Address',
      StreetColumn: 'Street',
      PostalCodeColumn: 'Postal Code',
      CityColumn: 'City',
      CountryColumn: 'Country',
      CountryFullNameColumn: 'Country name',
      GlobalNameColumn: 'Global name',
    },
  },
};
