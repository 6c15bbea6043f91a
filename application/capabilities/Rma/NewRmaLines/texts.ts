export const newRmaLinesTexts = {
  RmaLines: {
    Title: 'RMA Lines',
    LinesList: {
      PartIdColumn: 'Part ID',
      QuantityColumn: 'Quantity',
      SerialIdColumn: 'Serial ID faulty part',
      Reference1Column: 'Reference 1',
      Reference2Column: 'Reference 2',
      OversizedPart: 'Oversized Part',
      ContractualDeliveryTime: 'Contractural delivery time',
      ServiceLevelChange: 'Service Level Change',
    },
  },
};
