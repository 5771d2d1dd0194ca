import { useState } from 'react';
import { Dialog } from '#/components/Dialog';
import { TextField } from '#/components/form/TextField';
import { RichText } from '#/components/RichText';
import type { PersonFormHandle } from '#/screens/Requests/people/personForm';
import { useScreenText } from '#/store/texts';

/** All flows use the texts of a renewal here. */
const kinds = {
  social: {
    title: 'Nome social',
    text: 'TELA_RENOVACAO_REMOTA_DADOS_PESSOAIS_NOME_SOCIAL',
    first: 'socialname',
    last: 'sociallastname',
  },
  affective: {
    title: 'Nome afetivo',
    text: 'TELA_RENOVACAO_REMOTA_DEPENDENTE_DADOS_PESSOAIS_NOME_AFETIVO',
    first: 'affectivename',
    last: 'affectivelastname',
  },
} as const;

type Props = { kind: keyof typeof kinds; form: PersonFormHandle; onClose: () => void };

/** Asks for the name that somebody uses besides the one in their documents. */
export function NameDialog({ kind, form, onClose }: Props) {
  const { title, text, first, last } = kinds[kind];
  const words = useScreenText(text);
  const [name, setName] = useState(form.values[first]);
  const [lastname, setLastname] = useState(form.values[last]);
  const save = () => {
    form.set(first, name);
    form.set(last, lastname);
    onClose();
  };
  return (
    <Dialog
      visible
      title={title}
      onDismiss={onClose}
      buttons={[
        { title: 'Salvar', onPress: save },
        { title: 'Cancelar', onPress: onClose },
      ]}
    >
      <RichText>{words.text('tooltip')}</RichText>
      <TextField label="Nome" value={name} onChangeText={setName} />
      <TextField label="Sobrenome" value={lastname} onChangeText={setLastname} />
    </Dialog>
  );
}
