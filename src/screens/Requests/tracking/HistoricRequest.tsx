/*
 * Shows the past requests that pass the shared filter as cards, each leading to its details. The
 * history comes from `useHistory` and the filter from `useHistoryFilter`, so a change in either
 * draws the list again. The filter is edited on a screen of its own, opened from the button at the
 * top.
 */
import { useNavigation } from '@react-navigation/native';
import { Answered } from '#/components/Answered';
import { Card } from '#/components/Card';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import {
  countFilter,
  isShown,
  kindName,
  stateOf,
  timeOf,
  useHistory,
  useHistoryFilter,
} from '#/screens/Requests/tracking/history';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

const { historicRequestDetail, historicRequestFilter } = routesName;

/** The list of the family's earlier requests. */
export default function HistoricRequest() {
  const navigation = useNavigation();
  const history = useHistory();
  const filter = useHistoryFilter();
  // Empty until the history is there, which also keeps the filter button away until then.
  const all = history.data?.pedidos ?? [];
  const shown = all.filter((request) => isShown(request, filter));
  // A count of 0 becomes undefined, so that no badge is asked for when nothing is filtered.
  const openFilter = {
    icon: 'sliders-horizontal' as const,
    label: 'Filtrar',
    badge: countFilter(filter) || undefined,
    onPress: () => navigation.navigate(historicRequestFilter),
  };
  // The button depends on `all`, not on `shown`: a filter that hides every request must still be
  // within reach to be changed. The query gets `history.data && shown` because `shown` alone is an
  // empty list, not undefined, before the data has come.
  return (
    <Screen ground title="Histórico de Solicitações" right={all.length ? [openFilter] : []}>
      <TolvText style={theme.text.large}>
        Acesso a todos registros de inclusão, exclusão e edição de dados do titular e dependentes
      </TolvText>
      <Answered query={{ ...history, data: history.data && shown }}>
        {() => (
          <>
            <TolvText style={theme.text.strong}>Registro dos últmos 30 dias</TolvText>
            <TolvText>{`${all.length} registro(s)`}</TolvText>
            {shown.map((request) => (
              <Card
                key={request.id}
                state={stateOf(request)}
                number={`N° do protocolo ${request.id}`}
                title={kindName(request)}
                lines={[
                  request.dtAprovacao && `Aprovado em ${timeOf(request.dtAprovacao)}`,
                  request.dtReprovacao && `Reprovado em ${timeOf(request.dtReprovacao)}`,
                ]}
                buttons={[
                  {
                    text: 'VER DETALHES',
                    // Only the id is passed on; the detail screen looks the request up in the
                    // history again.
                    onPress: () => navigation.navigate(historicRequestDetail, { id: request.id }),
                  },
                ]}
              />
            ))}
            {!shown.length && (
              <Notice
                feature="requests"
                text="Não há registros recentes. Para consultar outros períodos ou tipo de solicitação utilize o filtro."
              />
            )}
          </>
        )}
      </Answered>
    </Screen>
  );
}
