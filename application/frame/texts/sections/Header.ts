export const Header = {
  MainMenu: 'Main Menu',
  Ostrel: 'Ostrel',
};
