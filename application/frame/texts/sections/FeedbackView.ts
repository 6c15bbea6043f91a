export const FeedbackView = {
  Title: 'Feedback',
  Description: 'Send feedback about the app',
  Subject: 'Subject',
  Content: 'Content',
  Attachments: 'Attachments',
  Send: 'Send',
  AlertTitle: 'Sending feedback',
  AlertSuccessContent: 'Thank you for your feedback, we will try to improve our platform based on your insights.',
  AlertFailContent:
    'We are unable to send your feedback. Please check your internet connection and try again. If the problem persists, please contact the administrator.',
  AlertErrorContent:
    'An error occurred when sending your feedback. Please check your internet connection and try again. If the problem persists, please contact the administrator.',
  NoFiles: 'Files were not selected',
  AttachFiles: 'Attach files',
  AttachLogs: 'Attach logs',
  AlertAttachFile: 'Attaching file',
  AlertAttachFileDuplicateContent: 'Unable to add the same file twice.',
  AlertAttachFileErrorContent: 'Error occurred during selecting file: ',
  Capability: 'Capability',
  Customer: 'Customer',
  GeneralCapability: 'General',
  GeneralCustomer: 'Other',
};
