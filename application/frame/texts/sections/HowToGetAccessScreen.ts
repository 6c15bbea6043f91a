export const HowToGetAccessScreen = {
  Title: 'How to get access?',
  Description: 'Learn how to request access',
  GetAccessInstructions:
    "Have you seen demo Insights or Site Analytics?\n\nWould you find that useful for your daily business if it shows real data?\n\nIf yes, don't wait, request access today.",
  InternalInfo: 'Please be noticed that Site Analytics access requires Site Analytics deployment first.',
  ContactSDM: 'Please contact your SDM',
  Download: 'Get instruction',
  OpenInstructionsErrorAlert: {
    Title: 'Instructions unavailable',
    ContentDownloadError: 'Unable to download instructions file',
    ContentOpenError: 'Unable to open downloaded instructions file',
  },
};
