export const LoggerView = {
  Title: 'Application logs',
  Description: 'View and upload logs',
  UploadButton: 'Upload logs',
  DownloadButton: 'To a file',
  UploadingText: 'Uploading logs',
  UploadingError: 'Unable to upload logs',
};
