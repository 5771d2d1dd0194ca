/*
 * Makes the tags of a data change by passing 'EDICAO' to `memberTags`.
 */
import { memberTags } from './renewalTags.ts';

export default memberTags('EDICAO');
