/** What is drawn around a field for a new password is given this: browsers that suggest one learn the rules. */
export const newPassword: object = {};
