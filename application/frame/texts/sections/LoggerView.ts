export const LoggerView = {
  Title: 'Application logs',
  Description: 'View and upload logs',
  UploadButton: 'Upload logs',
  DownloadButton: 'To a file',
  FileError: 'Unable to save the logs to a file',
  UploadingText: 'Uploading logs',
  UploadingError: 'Unable to upload logs',
};
