export const partSearchTexts = {
  NewRmaLine: {
    PartSearchList: {
      Title: 'Part Search',
      PartIdColumn: 'Part ID',
      DescriptionColumn: 'Description',
      ProductCategoryColumn: 'Product category',
      ServiceTypeColumn: 'Service type',
      ReturnReasonColumn: 'Return reason',
      TurnAroundTime: 'Turn-around time',
      OversizedPartColumn: 'Oversized Part',
      ContractualDeliveryTime: 'Contractural delivery time',
    },
  },
};
