export { loginOfflineAzure, verifyUser } from './loginOfflineAzure';
export { onLogonAzureButtonPress, onReinitializeButtonPress } from './signInButtons';
