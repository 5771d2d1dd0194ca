/*
 * Takes a CPF or a credential, looks up the person behind it and picks the next step of the first
 * access. Field errors and refusals end on this screen; a found credential or visitor number leads
 * to the SMS code, and a person with neither goes on to register as a visitor. The route
 * parameters are passed along with what the lookup found, so the later screens need not ask again.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { TextField } from '#/components/form/TextField';
import { usePress } from '#/components/usePress';
import { tell } from '#/contexts/tell';
import { useParams } from '#/contexts/useParams';
import { DocumentKind } from '#/screens/Login/DocumentKind';
import { digitsOf, identifierMethods } from '#/screens/Login/identifiers';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { tellUnknownCpf } from '#/screens/Login/tellUnknownCpf';
import { useRefusal } from '#/screens/Login/useRefusal';
import { explain } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { masks } from '#/utils/mask';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { validateCPF } from '#/utils/validations';

const { identify: words } = strings;

/** Refusals that say what to do next, in a dialog; the others stand under the field. */
const inDialog = ['COD_CREDENCIAL_COM_ALGUM_PROBLEMA', 'COD_CREDENCIAL_DESABILITADA'];
const underField = ['COD_CPF_INVALIDO', 'COD_CELULAR_NAO_CADASTRADO', 'COD_CREDENCIAL_NAO_ENCONTRADA'];

export default function Identify() {
  const navigation = useNavigation();
  const params = useParams(routesName.identify);
  const { title } = useScreenText(
    params.origin === 'forgotPassword' ? 'TELA_IDENTIFICACAO_RECUPERAR' : 'TELA_IDENTIFICACAO_CRIAR',
  );
  const [kind, setKind] = useState<'cpf' | 'credencial'>('cpf');
  const [value, setValue] = useState('');
  const [error, refuse] = useRefusal(`${kind} ${value}`);
  // Empties the field along with the switch, so that digits typed as a CPF are not sent as a
  // credential, or the other way round.
  const choose = (chosen: typeof kind) => {
    setKind(chosen);
    setValue('');
  };

  const identify = usePress(async () => {
    if (!value) return refuse('*Campo obrigatório');
    if (kind === 'cpf' && !validateCPF(value)) return refuse('CPF Inválido!');
    // The `!` relies on `identifierMethods` having an entry for both values of `kind`.
    const answer = await identifierMethods.find(({ id }) => id === kind)!.query(value);
    // Without an answer `person` and `cod` stay undefined, which matches none of the codes below
    // and ends in the general refusal.
    const person = answer.kind === 'noAnswer' ? undefined : answer.data;
    const cod = person?.cod;
    if (inDialog.includes(cod)) {
      tell(answer);
      return;
    }
    if (underField.includes(cod)) return refuse((await explain(answer)).messageDescription);

    const cpf = digitsOf(value);
    const known = { ...params, hasPassword: !!person?.possuiSenha, username: person?.nome ?? '' };
    // Success alone is not enough for an SMS: the next screen needs a credential or a visitor
    // number to address the code to.
    if (cod === 'COD_SUCESSO' && (person.credencial || person.visitante)) {
      return navigation.navigate(routesName.smsVerification, {
        ...known,
        hasCredential: !!person.credencial,
        credential: person.credencial || undefined,
        visitorId: person.visitante,
        cpf: person.cpf ?? cpf,
      });
    }
    const signUp = () => navigation.navigate(routesName.registerVisitor, { ...known, cpf });
    if (cod === 'COD_SUCESSO') return signUp();
    if (cod === 'COD_CPF_NAO_ENCONTRADO') {
      // Not awaited, so the function returns while the dialog is still open. Escape gives neither
      // choice, and the person stays here with the CPF still typed.
      tellUnknownCpf().then((choice) => {
        if (choice === 'action') choose('credencial');
        if (choice === 'close') signUp();
      });
      return;
    }
    refuse('Não foi possível validar os dados com o servidor, por favor, tente novamente em breve.');
  });

  return (
    <LoginScreen
      title={title}
      subtitle={words.title}
      continueButton={{ title: words.continue, loading: identify.busy, onPress: identify.press }}
      backButton={{ title: 'Voltar', onPress: () => showOnly(routesName.login) }}
    >
      <DocumentKind label={words.title} value={kind} onChange={choose} />
      <TextField
        label={kind === 'cpf' ? words.hintCpf : words.hintCredential}
        mask={kind === 'cpf' ? masks.cpf : undefined}
        keyboard="number-pad"
        value={value}
        onChangeText={setValue}
        error={error}
        onSubmit={identify.press}
      />
    </LoginScreen>
  );
}
