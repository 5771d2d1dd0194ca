/*
 * Shows a page of advice whose text depends on whether the person has a credential, and whose main
 * button opens the page of units on the site.
 */
import { useParams } from '#/contexts/useParams';
import { openAddress } from '#/platform/openAddress';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { site } from '#/utils/site';

/** For somebody whom no code can reach: says that a unit can help. */
export default function MyContactsChanged() {
  // `userData` has to be among the route parameters, since `credencial` is read from it unchecked.
  const { userData } = useParams(routesName.myContactsChanged);
  const { title, text, button } = useScreenText('TELA_AVISO_MEUS_CONTATOS_MUDARAM');
  return (
    <LoginScreen
      title={title}
      subtitle={text(userData.credencial ? 'texto1' : 'texto2')}
      continueButton={{ title: button('verUnidadeProxima'), onPress: () => openAddress(`${site}unidades`) }}
      backButton={{ title: button('voltar') }}
    />
  );
}
