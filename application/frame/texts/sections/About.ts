export const About = {};
