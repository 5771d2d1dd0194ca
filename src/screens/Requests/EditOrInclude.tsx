import { useEffect } from 'react';
import { Unanswered } from '#/components/Answered';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useFlow } from '#/screens/Requests/flows';
import { openOrder } from '#/screens/Requests/openOrder';
import { presentRequest } from '#/screens/Requests/order';
import { requestStack } from '#/screens/Requests/requestStack';
import { useBegin } from '#/screens/Requests/useBegin';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { theme } from '#/utils/theme';

/** What can be changed, before a new request begins. One that is open is gone on with. */
export default function EditOrInclude() {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const { goOn, begin, busy } = useBegin();
  const { text } = useScreenText('TELA_EDITAR_INCLUIR', 'editScreens');
  const held = useAnswer(presentRequest, {}, { refetchOnMount: 'always' });
  const { open, order } = held.data ?? {};
  const way = openOrder(order ?? open);
  const leave = () => showOnly(flow.shown.name);

  const isRead = held.isFetchedAfterMount && held.isSuccess;
  const isOwn = open?.tipoPedido === flow.kind;
  const lead = () => {
    if (way.next === 'wait' && isOwn) {
      navigation.reset({ index: 0, routes: [{ name: flow.places.sent as never }] });
    } else if (way.next === 'fill' && isOwn) goOn(order!);
    else leave();
  };
  const isBound = isRead && (way.next !== 'begin' || open?.permiteEdicao === false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: leads away once
  useEffect(() => {
    if (isBound) lead();
  }, [isBound]);

  const isHere = isRead && !isBound;
  return (
    <Screen
      title="Editar ou incluir"
      onBack={leave}
      busy={busy}
      foot={isHere && <TolvButton title="Começar" onPress={() => begin()} />}
    >
      {isHere ? <RichText style={theme.text.large}>{text('texto1')}</RichText> : <Unanswered query={held} />}
    </Screen>
  );
}
