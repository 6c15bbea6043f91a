export const Menu = {};
