/*
 * Makes the forms of a data change by passing 'EDICAO' to `memberForms`.
 */
import { memberForms } from './memberForms.ts';

export default memberForms('EDICAO');
