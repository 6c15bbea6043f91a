export const LoadingView = {
  UserSettings: 'Loading user settings',
  LoginForm: 'Loading log in form',
  ActiveModule: 'Loading active module',
  ConnectionType: 'Detecting connection type',
};
