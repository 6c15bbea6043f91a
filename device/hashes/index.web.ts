export { bcryptInScript as bcrypt } from './inScript';
