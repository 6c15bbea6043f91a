export const EmergencyContactScreen = {};
