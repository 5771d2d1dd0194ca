/*
 * Finds one past request by the id in the route and lists its data as labelled rows. It reads the
 * same `useHistory` as the list, so a request that has left the history is no longer found, and a
 * notice is given for that case.
 */
import { useNavigation } from '@react-navigation/native';
import { Answered } from '#/components/Answered';
import { type LabelValue, LabelValues } from '#/components/LabelValues';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useParams } from '#/contexts/useParams';
import { kindName, stateOf, timeOf, useHistory } from '#/screens/Requests/tracking/history';
import type { PastRequest } from '#/services/requestRecords';
import { routesName } from '#/utils/routesName';

/**
 * Merges this route into React Navigation's global list, so that `navigate` is type-checked to
 * pass a numeric `id`.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      historicRequestDetail: { id: number };
    }
  }
}

const rowsOf = (request: PastRequest): LabelValue[] => {
  const { id, nomeTitular, dtEnvioCliente, dtAprovacao, dtReprovacao, parecer } = request;
  // The opinion counts as a reason only for a rejected request; in other states both reason rows
  // stay undefined.
  const reason = stateOf(request).text === 'Reprovado' ? parecer : undefined;
  const rows: LabelValue[] = [
    ['N° de protocolo', id],
    ['Tipo de solicitação', kindName(request)],
    ['Referente a', nomeTitular],
    ['Enviado em', timeOf(dtEnvioCliente).slice(0, 10)],
    ['Aprovado em', timeOf(dtAprovacao)],
    ['Reprovado em', timeOf(dtReprovacao)],
    ['Motivo da reprovação', reason?.justificativa],
    ['Detalhe', reason?.detalhe],
  ];
  // Drops rows with an empty value, so without a reason neither "Motivo da reprovação" nor
  // "Detalhe" appears.
  return rows.filter(([, value]) => value);
};

/** One request of that list. */
export default function HistoricRequestDetail() {
  const navigation = useNavigation();
  const { id } = useParams(routesName.historicRequestDetail);
  const history = useHistory();
  // Undefined while loading as well as when the id is gone; the title is then "Solicitação".
  const request = history.data?.pedidos?.find((one) => one.id === id);
  return (
    <Screen
      left="close"
      title={request ? stateOf(request).text : 'Solicitação'}
      foot={<TolvButton title="OK, ENTENDI" onPress={() => navigation.goBack()} />}
    >
      <Answered
        query={history}
        empty={<Notice feature="requests" text="Esta solicitação não está mais no histórico." />}
      >
        {() => request && <LabelValues rows={rowsOf(request)} />}
      </Answered>
    </Screen>
  );
}
