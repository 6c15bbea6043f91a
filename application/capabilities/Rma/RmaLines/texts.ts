export const rmaLinesTexts = {
  RmaLines: {
    Title: 'RMA Lines',
    LinesList: {
      PartIdColumn: 'Part ID',
      SerialIdColumn: 'Serial ID faulty part',
      SupplierPartID: 'Supplier Part ID',
      Description: 'Description',
      FaultyReturnDueDate: 'Faulty return due date',
      TurnAroundTime: 'Expected Delivery Date/Time',
      ContractualDeliveryTime: 'Contractural delivery time',
    },
  },
};
