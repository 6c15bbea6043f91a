export const InternetConnection = {
  connectionLostInfo: 'Connection Lost',
  connectionEstablishedInfo: 'Connection Established',
  fromOfflineToOnline: '',
  fromOnlineToOffline: '',
  buttonText: 'Log in',
  buttonLogInToOnline: 'Log in online',
  buttonLogInToOffline: 'Log in offline',
  loginOfflineInfo: 'Click here to log in offline!',
  loginOnlineInfo: 'Click here to log in online!',
};
