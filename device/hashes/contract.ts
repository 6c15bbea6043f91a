/** Makes the bcrypt hash of a text. The salt says how: "$2a$", the cost and 22 characters. */
export type Bcrypt = (text: string, salt: string) => Promise<string>;
