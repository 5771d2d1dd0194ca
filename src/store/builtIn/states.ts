import editForms from './editForms.ts';

/** The states of the country, as addresses name them. */
export default { estado: editForms.estado };
