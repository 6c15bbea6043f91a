export const newRmaTexts = {
  NewRma: {
    Title: 'RMA Creation',
    PlaceIdRequired: 'Customer Place not set',
    PlaceId: {
      Label: 'Customer Place',
      HelpText:
        'The Customer Place is a unique customer account identifier used for RMA Order creation. Select applicable account/delivery address from the list.',
    },
    ShipTo: 'Delivery Address',
    PoRequired: 'PO Required',
    Po: 'PO',
    CustomerRef: 'Customer Ref #',
    Contact: 'Contact',
    NotaFiscal: 'Nota Fiscal',
    ProblemDescription: 'Comments',
    RmaLines: 'Add Line',
    AuthorizeLines: 'Add Line',
    OrderRMA: 'Order RMA',
    Notification: 'Place Note',
    Unfinished: {
      Title: 'Not ordered yet',
      Text: 'You began an RMA and did not order it. Lines: {{lines}}. Go on with it? "No" keeps it for later.\n\n{{subject}}',
      Corrections:
        'You began to correct this RMA and did not order it again. Lines: {{lines}}. Go on with your changes? "No" keeps them for later. "Delete" deletes the changes, not the RMA.\n\n{{subject}}',
    },
    Alerts: {
      PlaceIdChangeTitle: 'Warning',
      PlaceIdChangeText: 'All RMA Lines for this RMA will be canceled. Proceed?',
      Yes: 'Yes',
      No: 'No',
      OrderFailedTitle: 'The RMA was not ordered',
      DayHasPassed:
        'The desired delivery date of line {{line}}, part {{part}}, is no longer possible: {{day}}. Choose a later one.',
      OrderFailedText: 'Nothing that you entered is lost. Please try again.',
      AddressIsGone:
        'The delivery address that you chose is no longer available. Please choose another one in "RMA Creation", then order the RMA.',
    },
  },
  NewRmaLine: {
    Information: 'Information',
    OrderRmaWithOversizedParts:
      'Oversized parts are not allowed to be delivered to a locker or drop box. If the delivery address selected/added during order creation is a locker or drop box, please select/add a different delivery address.',
  },
};
