export const newRmaLineTexts = {
  NewRma: {
    CustomerTicket: 'Customer Ticket #',
    SiteId: 'Site ID',
    DesiredDeliveryDate: 'Desired delivery date',
  },
  NewRmaLine: {
    Title: 'New RMA Line',
    PartId: {
      Label: 'Part ID',
      HelpText:
        'Enter part id of faulty unit, e.g. ABC12345/00. If part id is unknown, use Supplier Part Id, Description or Product Category fields to lookup the part id.',
    },
    Quantity: 'Quantity',
    SerialId: {
      Label: 'Serial ID faulty part',
      HelpText: 'Enter serial number of the faulty unit. A serial check is required based on contractual agreements.',
    },
    Reference1: 'Reference 1',
    Reference2: 'Reference 2',
    ReturnReasonFromContact: 'Return reason from contract',
    ReturnType: 'Return type',
    ServiceType: 'Service type',
    ServiceTypeOptions: 'Service type options',
    TurnAroundTime: 'Turn-around time',
    DeliveryMethod: 'Delivery method',
    Expedite: 'Expedite',
    DeliveryFlow: 'Delivery Flow',
    ContractualDeliveryTime: 'Contractural delivery time',
    NextBusinessDayReason: 'Reason',
    WaitService: 'Wait Service',
    DeliveryWindow: 'Delivery Window',
    DeliveryWindowHelp: {
      Label: 'Information',
      TextPartOne: 'Select a preferred delivery window time, for example: 13.00 – 14:00.',
      TextPartTwo:
        'Please verify that the preferred delivery window is available for service in your contract/procedures manual. Preferred Delivery window is not guaranteed until confirmed by Tolvane.',
    },
    OversizedHelp: {
      Label: 'Information',
      OversizedText:
        'Oversized - Requires more than 1 person with regards to warehouse handling. No special transportation required.',
      SupersizedText:
        'Supersized - Requires more than 1 person with regards to warehouse handling. Subject to special transportation handling, LSP special handling and Price on Application (POA) basis.',
    },
    AddLineButton: 'Add Line',
    MaxPartQuantityReachedTitle: 'Max part quantity reached',
    MaxPartQuantityReachedContent:
      'Max part quantity for an entire request is {{maxForRequest}}. For this line you can provide max quantity equal to {{maxForLine}}',
  },
};
