export const myRmasTexts = {
  RmaSearch: {
    Title: 'My RMAs',
    OnDemandSyncRequestInProgress: 'Awaiting sync request completion',
    RmaSearchList: {
      RmaNumberColumn: 'RMA Number',
      StatusColumn: 'RMA Status',
      CustomerPlaceColumn: 'Customer Place',
      ShipToColumn: 'Ship To',
      ShipFromColumn: 'Ship From',
      CustomerNameColumn: 'Customer Name',
      GlobalNameColumn: 'Global Name',
      PoNumberColumn: 'PO Number',
      CreatedDate: 'Created Date',
      DueDate: 'Due Date',
    },
  },
};
