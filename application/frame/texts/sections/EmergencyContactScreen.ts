export const EmergencyContactScreen = {
  Title: 'Emergency contact',
  Info: 'If you need to report a Critical or High severity Incident kindly call us promptly.\n\nPlease select your Market Area to get phone number:',
  MarketArea: 'Market area',
  MakeCallAlert: {
    Title: 'Make a call',
    Content: 'Do you want to call support center for\n{{description}}: {{phoneNumber}}?',
  },
};
