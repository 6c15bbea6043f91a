export const CodePush = {};
