/*
 * Shows the holder's job and lets them confirm it or go to the menu for a change of job. The job
 * comes from the open request while that is still to be filled in, and otherwise from the user's
 * own record. Confirming runs `checkCompany` and then `begin`; without a known company number, the
 * screen just offers to enter a company.
 */
import { LabelValues } from '#/components/LabelValues';
import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { useFlow } from '#/screens/Requests/flows';
import { usePresentRequest } from '#/screens/Requests/presentRequest';
import { requestStack } from '#/screens/Requests/requestStack';
import { checkCompany } from '#/screens/Requests/start/checkCompany';
import { generalKind } from '#/screens/Requests/start/newRequest';
import { useEntry } from '#/screens/Requests/start/useEntry';
import { wayOf } from '#/screens/Requests/wayOf';
import { useScreenText } from '#/store/texts';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/** The first screen of a renewal: does the holder still work for the same company? */
export default function CompanyConfirmation() {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  // Shared by this screen and the one `useEntry` may put in its place, so title and way back stay
  // the same while waiting.
  const screen = { title: 'Renovação da credencial', onBack: useLeaveDrawerScreen() };
  const { waiting, begin, busy } = useEntry(screen);
  const { mainUserLogged } = useRealm();
  const { title, text, record } = useScreenText('TELA_RENOVACAO_CREDENCIAL_EMPRESA');
  const { order } = usePresentRequest(false).data ?? {};
  // After a change of job the open request has the new company, and the organisation's record the old one.
  const job =
    order?.cnpj && wayOf(order, flow).next === 'fill'
      ? {
          nome: order.razaoSocial,
          cnpj: order.cnpj,
          tipo: order.pedido.titular.tipo?.replace('TRABALHADOR_', ''),
        }
      : mainUserLogged?.vinculoEmpregaticio;
  // The number alone decides. A job with a name but no number counts as unknown, since
  // `checkCompany` needs the number.
  const isKnown = !!job?.cnpj;

  const confirm = async () => {
    // A job from the open request has lost its "TRABALHADOR_" prefix by now, so `generalKind` gets
    // the bare kind, as does the row on the screen.
    const company = await checkCompany(flow, { kind: generalKind(job?.tipo), cnpj: job?.cnpj ?? '' });
    // The name found by the check wins. If it is empty, the name already on the screen is used, so
    // the request does not start without one that is known.
    if (company) await begin({ ...company, razaoSocial: company.razaoSocial || job?.nome });
  };
  // Has to stay below the hooks, which React needs to run in the same order on each render.
  if (waiting) return waiting;
  return (
    <Screen
      {...screen}
      busy={busy}
      foot={
        <>
          {isKnown && (
            <TolvButton title={String(record?.textoBotao2 ?? 'Sim, continuar')} onPress={confirm} />
          )}
          <TolvButton
            look={isKnown ? 'secondary' : 'primary'}
            title={isKnown ? String(record?.textoBotao1 ?? 'Mudei de empresa') : 'Informar a empresa'}
            onPress={() => navigation.navigate('changeLink')}
          />
        </>
      }
    >
      {isKnown ? (
        <>
          <TolvText heading style={theme.text.title}>
            {title}
          </TolvText>
          <TolvText style={theme.text.large}>{text('texto1')}</TolvText>
          <LabelValues
            rows={[
              [text('texto2'), job?.nome],
              [text('texto3'), StringUtils.cnpjFormat(job?.cnpj)],
              [text('texto4'), StringUtils.capitalize(job?.tipo)],
            ]}
          />
        </>
      ) : (
        <>
          <TolvText heading style={theme.text.title}>
            Informe a sua empresa
          </TolvText>
          <TolvText style={theme.text.large}>
            O CNPJ dela não está no seu cadastro, e precisamos dele para renovar a credencial.
          </TolvText>
        </>
      )}
    </Screen>
  );
}
