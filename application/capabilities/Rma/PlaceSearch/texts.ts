export const placeSearchTexts = {
  NewRma: {
    PlaceSearchList: {
      Title: 'Customer Places',
      PlaceIdColumn: 'Place ID',
      GlobalNameColumn: 'Global name',
      FullAddressColumn: 'Full address',
      AddressNameColumn: 'Address name',
      AddressColumn: 'Address',
      AddressIdColumn: 'Address Id',
      StateProvColumn: 'State prov',
      ZipPostColumn: 'Zip post',
      CountryColumn: 'Country',
      CityColumn: 'City',
      PoRequiredColumn: 'PO required',
      NotificationText: 'Notification Text',
    },
  },
};
