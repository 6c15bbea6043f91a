export const partSearchTexts = {
  NewRmaLine: {
    PartSearchList: {
      Title: 'Part Search',
      PartIdColumn: 'Part ID',
      DescriptionColumn: 'Description',
      OversizedPartColumn: 'Oversized Part',
      ContractualDeliveryTime: 'Contractural delivery time',
    },
  },
};
