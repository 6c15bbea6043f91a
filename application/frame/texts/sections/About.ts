const year = new Date().getFullYear();

export const About = {
  Title: 'About',
  Version: 'Application version',
  Build: 'Build',
  Release: 'Release',
  DeviceInfo: 'Device info',
  DeviceId: 'ID',
  CodePush: 'Active module',
  CodePushAppName: 'Name:',
  CodePushModuleDescription: 'Description:',
  CodePushUpdateDescription: 'Update:',
  CodePushUpdateDescriptionFull: 'Module description and update',
  CodePushUpdateNumber: 'Module version:',
  CodePushUpdateTime: 'Module release date:',
  CodePushUpdateDownloadTime: 'Module download date:',
  Copyright: `© Tolvane ${year}. All rights reserved.`,
};
