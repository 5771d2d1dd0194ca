/*
 * Lays out a whole request for reading: the holder first, then the dependents, then those who
 * leave the family. Records pass through personToForm and rowsOf to become rows of label and
 * value, while about and files build the sections that holder and dependents share. The edits flag
 * of the flow decides whether dependents appear as cards without a photo or as plain blocks with
 * one.
 */
import { StyleSheet, View } from 'react-native';
import { type LabelValue, LabelValues } from '#/components/LabelValues';
import { MemberPhoto } from '#/components/MemberPhoto';
import { Section } from '#/components/Section';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { DependentCard } from '#/screens/Requests/dependents/DependentCard';
import { isOfWork, isSameGroup } from '#/screens/Requests/files/fileGroups';
import { useFace } from '#/screens/Requests/files/photos';
import { StoredFiles } from '#/screens/Requests/files/StoredFiles';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { chosenOf } from '#/screens/Requests/people/choices';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { dependentsOf, recordOf } from '#/screens/Requests/people/person';
import { fieldOf, ownFields, type PersonField, parentFields } from '#/screens/Requests/people/personFields';
import { personToForm } from '#/screens/Requests/people/personForm';
import { employmentRows } from '#/screens/Requests/steps/employment';
import { ReviewContacts } from '#/screens/Requests/steps/ReviewContacts';
import type { Applicant } from '#/services/requestRecords';
import type { Forms } from '#/store/records';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/**
 * Turns the named fields into rows, in the order of names. A field with a list shows the label of
 * the chosen entry instead of the stored value. If the list lacks a stored 'X', the row reads 'X'
 * with edits and has no value without; a field with no list shows its text as it is.
 */
function rowsOf(person: Applicant, forms: Forms, names: PersonField[], edits = false): LabelValue[] {
  const form = personToForm(person);
  // A field that may be empty only shows when it is not.
  const shown = names.filter((name) => fieldOf(name).missing || form[name]);
  return shown.map((name) => {
    const { label, list } = fieldOf(name);
    const chosen = list && chosenOf(forms, list, form[name])?.label;
    // A change of data also shows a word that the list has no more.
    return [label, chosen ?? (list && !edits ? undefined : form[name])];
  });
}

/**
 * This is a component of its own because useFace is a hook: called straight from the map over
 * dependents, the number of hooks would vary with the number of dependents, which React does not
 * allow.
 */
const Face = ({ of }: { of: Applicant }) => (
  <View style={styles.photo}>
    <MemberPhoto member={useFace(of)} size={140} />
  </View>
);

/** Everything that a request holds, to be read before it is sent. */
export function Review() {
  const { edits } = useFlow();
  const { order, forms, tags } = useFilling();
  const { credentialList } = useRealm();
  const { titular } = order.pedido;

  // Builds one block of stored files for each group of papers. Groups without files, or with
  // _FOTO_ in their name, are left out. ofWork has to equal what isOfWork says, so the holder's
  // work papers come under employment and the others under Filiação, none of them twice. The token
  // is the holder's, also for the files of a dependent.
  const files = ({ anexos = [] }: Applicant, ofWork = false) =>
    anexos
      .filter(({ grupo, arquivos }) => arquivos.length && !/_FOTO_/.test(grupo) && isOfWork(grupo) === ofWork)
      .map(({ grupo, arquivos }) => (
        <StoredFiles
          key={grupo}
          title={tags.find(({ cod }) => isSameGroup(cod, grupo))?.titulo ?? 'Documento'}
          files={arquivos}
          token={titular.token}
        />
      ));
  const about = (person: Applicant, title: string) => (
    <>
      <Section title={title}>
        <LabelValues rows={rowsOf(person, forms, ownFields, edits)} />
      </Section>
      <Section title="Filiação">
        <LabelValues rows={rowsOf(person, forms, parentFields)} />
        {files(person)}
      </Section>
    </>
  );
  const dependents = dependentsOf(order);
  // Takes both the excluir mark and a match in credentialList. Somebody marked who has no record
  // there is not named as losing a credential.
  const leaving = order.pedido.dependentes.filter((one) => one.excluir && recordOf(credentialList, one));
  return (
    <>
      <Face of={titular} />
      {about(titular, 'Dados pessoais')}
      <Section title="Vínculo empregatício">
        <LabelValues rows={employmentRows(order)} />
        {files(titular, true)}
      </Section>
      <ReviewContacts person={titular} />
      {edits && dependents.length > 0 && (
        <TolvText heading style={theme.text.heading}>
          Dependentes
        </TolvText>
      )}
      {dependents.map((dependent) => {
        // Both layouts below share these details. When parentesco matches no kinship, a warning
        // stands in its place, so the gap can be noticed before the request is sent.
        const details = (
          <>
            <TolvText heading style={styles.kinship}>
              {kinshipOf(forms, dependent.parentesco)?.titulo ?? 'Atenção: Parentesco não definido'}
            </TolvText>
            {!edits && <Face of={dependent} />}
            {about(dependent, 'Dados pessoais de dependente')}
            <ReviewContacts person={dependent} />
          </>
        );
        // The key belongs on the outermost element of either branch, as that is where React looks
        // for it in a list.
        return edits ? (
          <DependentCard key={dependent.id} dependent={dependent}>
            {details}
          </DependentCard>
        ) : (
          <View key={dependent.id} style={styles.dependent}>
            {details}
          </View>
        );
      })}
      {leaving.length > 0 && (
        <Section title="Quem sai da família">
          <TolvText>Quando este pedido for aceito, perde a credencial:</TolvText>
          {leaving.map((dependent) => (
            <TolvText key={dependent.id} style={theme.text.name}>
              {StringUtils.formatFullSocialName(dependent)}
            </TolvText>
          ))}
        </Section>
      )}
    </>
  );
}

/**
 * In kinship the heading style is spread first, so the padding, radius and background after it win
 * over keys of the same name.
 */
const styles = StyleSheet.create({
  photo: { alignItems: 'center' },
  dependent: { gap: theme.space.m, marginTop: theme.space.l },
  kinship: {
    ...theme.text.heading,
    padding: theme.space.m,
    borderRadius: theme.radius.field,
    backgroundColor: theme.colors.ground,
  },
});
