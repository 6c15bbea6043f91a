export const Login = {
  Tolvane: 'Tolvane',
};
