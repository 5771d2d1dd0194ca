import { useAnswer } from '#/services/query';
import { fieldsByStep } from './fieldsByStep';
import { fetchRenewalTerm } from './terms';
import { useRemoteFile } from './useRemoteFile';

/** The words and rules of the request to change the registered data. */
export function useBlobsEdit() {
  const screens = useRemoteFile('editScreens');
  const messages = useRemoteFile('editMessages');
  const fields = useRemoteFile('editFields');
  const forms = useRemoteFile('editForms');
  const tags = useRemoteFile('editTags');
  const term = useAnswer(fetchRenewalTerm);
  return {
    screens: screens ?? [],
    messages: messages ?? [],
    fields: fieldsByStep(fields ?? []),
    forms,
    tags,
    /** A query: a term that did not come is its `error`, can be fetched again and can't be accepted. */
    term,
  };
}
