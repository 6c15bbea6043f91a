export const ReportProblemScreen = {
  Title: 'Get support',
  Description: 'Report a problem to the support team',
  Subject: 'Summary',
  Category: 'Capability',
  Content: 'Description',
  Attachments: 'Attachments',
  Send: 'Send',
  AlertTitle: 'Support request',
  AlertSuccessContent:
    'Sent successfully. Your request number is {{requestNumber}}.\n\nYou will receive a confirmation email in a moment.',
  AlertSuccessWithoutNumber: 'Sent successfully.\n\nYou will receive a confirmation email in a moment.',
  AlertFailContent:
    'We are unable to send your error report. Please check your internet connection and try again. If the problem persists, please contact the administrator.',
  AlertErrorContent:
    'An error occurred when sending your error report. Please check your internet connection and try again. If the problem persists, please contact the administrator.',
  NoFiles: 'Files were not selected',
  AttachFiles: 'Attach files',
  AttachLogs: 'Attach logs',
  AlertAttachFile: 'Attaching file',
  AlertAttachFileDuplicateContent: 'Unable to add the same file twice.',
  AlertAttachFileErrorContent: 'Error occurred during selecting file: ',
  AttachmentsMandatory: 'You have to provide at least one attachment',
};
