export const HowToGetAccessScreen = {};
