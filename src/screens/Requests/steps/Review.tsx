import { StyleSheet, View } from 'react-native';
import { CheckBox } from '#/components/form/CheckBox';
import { type LabelValue, LabelValues } from '#/components/LabelValues';
import { MemberPhoto } from '#/components/MemberPhoto';
import { Section } from '#/components/Section';
import { TolvText } from '#/components/tolvText';
import { contactsOf } from '#/contexts/contacts';
import { StoredFiles } from '#/screens/Requests/files/StoredFiles';
import { useFilling } from '#/screens/Requests/filling';
import { dependentsOf, kinshipOf } from '#/screens/Requests/people/kinship';
import { fieldOf, type PersonField, personFields, personToForm } from '#/screens/Requests/people/person';
import { streetOf } from '#/screens/Requests/steps/useContactForm';
import type { Applicant, FileGroup } from '#/services/requestRecords';
import type { Forms } from '#/store/records';
import { applyMask, masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';
import { validateUrlContainsToken } from '#/utils/validations';

const same = (one: string, other: string) => one.toUpperCase() === other.toUpperCase();

/** What was chosen from a list may be held by its code or by its title. */
const titleIn = (list: { cod: string; titulo: string }[] = [], value: string) =>
  list.find(({ cod, titulo }) => same(cod, value) || same(titulo, value))?.titulo;

const parents: PersonField[] = ['mothername', 'othermother', 'fathername', 'otherfather'];
/** These show only where somebody has one, with its surname. */
const others: PersonField[] = ['socialname', 'sociallastname', 'affectivename', 'affectivelastname'];

function personRows(person: Applicant, forms: Forms): LabelValue[] {
  const form = personToForm(person);
  const names = (Object.keys(personFields) as PersonField[]).filter(
    (name) => !parents.includes(name) && (!others.includes(name) || form[name]),
  );
  return names.map((name) => {
    const { label, list } = fieldOf(name);
    return [label, list ? titleIn(forms[list], form[name]) : form[name]];
  });
}

function parentRows(person: Applicant): LabelValue[] {
  const form = personToForm(person);
  return parents
    .filter((name) => name === 'mothername' || form[name])
    .map((name) => [fieldOf(name).label, form[name]]);
}

const phone = (digits: string) =>
  digits && applyMask(digits.length > 10 ? '(99)99999-9999' : '(99)9999-9999', digits);

function Contacts({ person }: { person: Applicant }) {
  const { cep, numero, complemento, bairro, cidade, estado } = person.enderecos?.[0] ?? {};
  const { telefones, autorizacaoContato, contato } = person;
  const known = contactsOf({ telefones, autorizacaoContato, credenciadoEmail: contato?.[0]?.email });
  const consent = (label: string, checked: boolean) => (
    <CheckBox label={label} checked={checked} disabled onChange={() => {}} />
  );
  return (
    <>
      <Section title="Endereço">
        <LabelValues
          rows={[
            ['CEP', applyMask(masks.cep, cep ?? '')],
            ['Endereço', streetOf(person.enderecos?.[0])],
            ['Número', numero],
            ['Complemento', complemento],
            ['Bairro', bairro],
            ['Cidade', cidade],
            ['Estado', estado],
          ]}
        />
      </Section>
      <Section title="Telefones">
        <LabelValues
          rows={[
            ['Celular', phone(known.celular)],
            ['Residencial', phone(known.residencial)],
            ['Comercial', phone(known.comercial)],
          ]}
        />
        {consent('Autorizo receber SMS com informações do Tolv.', known.sms)}
        {consent(
          'Autorizo receber Notificações pelo aplicativo Credencial Tolv com informações do Tolv.',
          known.push,
        )}
      </Section>
      <Section title="Email">
        <LabelValues rows={[['Email', known.email]]} />
        {consent('Autorizo receber email com informações do Tolv.', known.porEmail)}
      </Section>
    </>
  );
}

/** Everything that a request holds, to be read before it is sent. */
export function Review() {
  const { order, forms, tags } = useFilling();
  const { titular } = order.pedido;
  const income = titular.infoSocioeconomica;

  const photo = ({ anexos = [] }: Applicant) => {
    const url = anexos.find(({ grupo }) => grupo.endsWith('FOTO_CROPADA'))?.arquivos[0]?.url;
    const croppedProfileImage = url && validateUrlContainsToken(url, titular.token ?? '');
    return (
      <View style={styles.photo}>
        <MemberPhoto member={{ croppedProfileImage }} size={140} />
      </View>
    );
  };
  const files = ({ anexos = [] }: Applicant, isShown: (group: FileGroup) => boolean) =>
    anexos
      .filter((group) => group.arquivos.length && !group.grupo.includes('_FOTO_') && isShown(group))
      .map(({ grupo, arquivos }) => (
        <StoredFiles
          key={grupo}
          title={tags.find(({ cod }) => cod === grupo)?.titulo ?? grupo}
          files={arquivos}
          token={titular.token}
        />
      ));
  const ofWork = ({ grupo }: FileGroup) => /_(EMPREGADO|ESTAGIARIO|TEMPORARIO)_/.test(grupo);
  return (
    <>
      {photo(titular)}
      <Section title="Dados pessoais">
        <LabelValues rows={personRows(titular, forms)} />
      </Section>
      <Section title="Filiação">
        <LabelValues rows={parentRows(titular)} />
        {files(titular, (group) => !ofWork(group))}
      </Section>
      <Section title="Vínculo empregatício">
        <LabelValues
          rows={[
            ['Nome da empresa', order.razaoSocial],
            ['CNPJ', StringUtils.cnpjFormat(order.cnpj)],
            ...((income?.faixaSalarial?.titulo && income.rendaFamiliar?.titulo
              ? [
                  ['Faixa salarial', income.faixaSalarial.titulo],
                  ['Renda familiar', income.rendaFamiliar.titulo],
                ]
              : []) as LabelValue[]),
          ]}
        />
        {files(titular, ofWork)}
      </Section>
      <Contacts person={titular} />
      {dependentsOf(order).map((dependent) => (
        <View key={dependent.id} style={styles.dependent}>
          <TolvText heading style={styles.kinship}>
            {kinshipOf(forms, dependent.parentesco)?.titulo ?? 'Atenção: Parentesco não definido'}
          </TolvText>
          {photo(dependent)}
          <Section title="Dados pessoais de dependente">
            <LabelValues rows={personRows(dependent, forms)} />
          </Section>
          <Section title="Filiação">
            <LabelValues rows={parentRows(dependent)} />
            {files(dependent, () => true)}
          </Section>
          <Contacts person={dependent} />
        </View>
      ))}
    </>
  );
}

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
