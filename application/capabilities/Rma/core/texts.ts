/** The texts that several RMA screens share. */
export const rmaTexts = {
  Menu: {
    Rma: { Title: 'RMA', Description: 'Return and replace hardware' },
  },
  UnfinishedForm: {
    Title: 'Not finished yet',
    Text: 'You began to fill in this form and did not finish. Go on with it? "No" deletes what you entered.',
    ClearText: 'What you entered will be lost. Proceed?',
  },
  NewRmaLine: {
    OvernightExpedite: 'Allow expedite',
    NextBusinessDay: 'Next business day',
    EmergencyDelivery: 'Emergency delivery',
  },
  Time: {
    Hours: '{{hours}} hours',
    BusinessDays: '{{days}} business days',
    CalendarDays: '{{days}} calendar days',
  },
  InStockDescription: { InProgress: 'Part allocation is in progress. Please check InStock field later' },
  ReturnReasons: {
    Advance: {
      Title: 'Advance',
      Description:
        'Good part will be delivered according to delivery date/time, faulty part has to be returned according to due date indicated in contract.',
    },
    RepairAndReturn: {
      Title: 'Repair and return',
      Description:
        'Faulty part needs to be returned first! Good part will be delivered according to contractual delivery time once a faulty is returned and repaired.',
    },
    ReturnAndReplacement: {
      Title: 'Return and replacement',
      Description:
        'Faulty part needs to be returned first! Good part will be delivered according to contractual delivery time once a faulty is returned.',
    },
    ShipOnly: {
      Title: 'Ship only',
      Description: 'Do not return the faulty unit to Tolvane! Dispose of environmentally friendly.',
    },
    ReceiveOnly: { Title: 'Receive only', Description: 'No good part delivery. Faulty part needs to be returned.' },
    Unserviceable: {
      Title: 'Unserviceable',
      Description: 'Part is not supported by contract. In case of questions please contact order desk.',
    },
  },
};
