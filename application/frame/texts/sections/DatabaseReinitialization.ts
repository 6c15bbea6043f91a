export const DatabaseReinitialization = {};
