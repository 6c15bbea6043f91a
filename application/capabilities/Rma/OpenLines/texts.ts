export const openLinesTexts = {
  MyOutstandingReturns: { Title: 'My Outstanding Returns' },
  MyDelivery: {
    Title: 'My Delivery',
    LinesList: {
      FaultyPartId: 'Part Id',
      RmaId: 'RMA #',
      Description: 'Description',
      FaultyReturnDueDate: 'Expect. Delivery date/time',
    },
  },
  RmaLines: {
    LinesList: {
      RmaId: 'RMA #',
      FaultyPartId: 'Faulty Part ID',
    },
  },
};
