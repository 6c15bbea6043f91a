/** In SQL, the number by which the rows of a module database name the field engineer. */
export const ENGINEER_ID = "(SELECT person_id FROM person WHERE sso_user_id = 'ENGINEER')";
