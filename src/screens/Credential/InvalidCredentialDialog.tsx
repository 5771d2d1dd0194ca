import { Dialog } from '#/components/Dialog';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { leaveAccount } from '#/contexts/leaveAccount';
import { openAddress } from '#/platform/openAddress';
import { routesName } from '#/utils/routesName';
import { site } from '#/utils/site';
import { theme } from '#/utils/theme';

/** Something is wrong with the credential, and only a unit can solve it. The button leads out of the account. */
export function InvalidCredentialDialog() {
  return (
    <Dialog
      visible
      title="Oooops"
      buttons={[{ title: 'Ok, entendi', onPress: () => leaveAccount(routesName.login) }]}
    >
      <TolvText style={theme.text.large}>
        A sua credencial está com algum probleminha que você não conseguirá resolver por aqui. Compareça a uma
        unidade do Tolv para saber o que está acontencendo. Endereços e horários de atendimento das unidades.
      </TolvText>
      <TolvTextButton text="Consulte aqui" onPress={() => openAddress(`${site}unidades`)} />
    </Dialog>
  );
}
