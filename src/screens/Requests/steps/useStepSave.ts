import { useRef, useState } from 'react';
import { showRequestText } from '#/components/showRequestText';
import { tell } from '#/components/tell';
import { mergeGroups } from '#/screens/Requests/files/fileGroups';
import type { Proof } from '#/screens/Requests/files/RequiredDocuments';
import { type Demand, readRefusal } from '#/screens/Requests/files/readRefusal';
import type { Sent } from '#/screens/Requests/files/sentFiles';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { openOrder } from '#/screens/Requests/openOrder';
import { refreshRequest, type Saved, saveRequest } from '#/screens/Requests/order';
import { requestStack } from '#/screens/Requests/requestStack';
import { tellNotSaved } from '#/screens/Requests/tellNotSaved';
import { tellState } from '#/screens/Requests/tellState';
import { useForgetPage } from '#/screens/Requests/useStepState';
import type { Applicant, CredentialRequest, FileGroup, Step } from '#/services/requestRecords';
import { showOnly } from '#/utils/navigation';
import type { OpenOrder } from '#/utils/orderStatus';
import { routesName } from '#/utils/routesName';

type StepSave = {
  step: Step;
  /** Gives whether all is there, and tells what is not; or the papers that are to be asked for. */
  check?: () => boolean | Demand | Promise<boolean | Demand>;
  upload?: () => Promise<Sent>;
  /** The request with what the step holds; the one that it is given stays as it is. */
  fill?: (order: CredentialRequest, groups: FileGroup[], isChecked: boolean) => CredentialRequest;
  /** "CONTINUAR" saves a draft too. */
  draft?: boolean;
  /** Where a success leads, when it is not to the next step. */
  onSaved?: (order: CredentialRequest) => unknown;
};

const tellUnsent = ({ name, failure }: NonNullable<Sent['unsent']>) =>
  tell(failure, {
    fallback: { title: 'Atenção', messageDescription: 'Não foi possível enviar o arquivo:' },
    more: `\n\n${name}`,
  });

/** The screens of a request that can't be filled in any more lead to where it shows. */
async function tellClosed(order: OpenOrder) {
  await tellState(order);
  await refreshRequest();
}

/** The request with more papers of the holder, or of a dependent. */
function withPapers({ pedido, ...order }: CredentialRequest, { of }: Demand, groups: FileGroup[]) {
  const add = <Person extends Applicant>(person: Person): Person => ({
    ...person,
    anexos: mergeGroups(person.anexos, groups),
  });
  return {
    ...order,
    pedido: of
      ? { ...pedido, dependentes: pedido.dependentes.map((one) => (one.id === of.id ? add(one) : one)) }
      : { ...pedido, titular: add(pedido.titular) },
  };
}

/** The two ways on from a step: check, files, save, and only then away. While one is on its way, no other begins. */
export function useStepSave({ step, check, upload, fill, draft = false, onSaved }: StepSave) {
  const flow = useFlow();
  const { order } = useFilling();
  const navigation = requestStack.useNavigation();
  const forgetPage = useForgetPage();
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
  const [demand, setDemand] = useState<Demand>();

  const once = (act: () => Promise<unknown>) => async () => {
    if (running.current) return;
    running.current = true;
    try {
      await act();
    } finally {
      running.current = false;
      setBusy(false);
    }
  };

  const save = async (filled: CredentialRequest, asDraft: boolean) =>
    saveRequest({ ...filled, pedido: { ...filled.pedido, passo: step, finalizar: false } }, asDraft);

  const lead = (saved: CredentialRequest) => {
    if (onSaved) return onSaved(saved);
    if (!flow.edits) {
      const next = flow.steps.findIndex(([code]) => code === step) + 1;
      return navigation.navigate(flow.steps[next]![1] as never);
    }
    const way = openOrder(saved);
    if (way.next === 'fill') navigation.reset({ index: 0, routes: [{ name: way.screens[0] as never }] });
  };

  /** Tells why a save failed, or asks for the papers that are missing. */
  const answerTo = async ({ answer: refusal, closed }: Saved) => {
    if (closed) return tellClosed(closed);
    const asked = flow.edits ? readRefusal(refusal, order) : undefined;
    if (asked?.asks === 'documents') return setDemand(asked);
    if (!asked) return tellNotSaved(refusal);
    const text = await messageOf(flow, 'DEPENDENTE_CAMPOS_OBRIGATORIOS');
    const name = `${asked.of?.nome} ${asked.of?.sobrenome}`;
    await showRequestText(text, order, { messageDescription: `${name}: ${text.messageDescription}` });
  };

  const goOn = async (papers: FileGroup[] = []) => {
    setBusy(true);
    const sent = await upload?.();
    if (sent?.unsent) return tellUnsent(sent.unsent);
    const filled = fill?.(order, sent?.groups ?? [], true) ?? order;
    const saved = await save(demand ? withPapers(filled, demand, papers) : filled, draft);
    if (!saved.order) return answerTo(saved);
    setDemand(undefined);
    forgetPage();
    await lead(saved.order);
  };

  const onNext = once(async () => {
    const checked = check ? await check() : true;
    if (typeof checked === 'object') return setDemand(checked);
    if (checked) await goOn();
  });

  const onLater = once(async () => {
    const text = await messageOf(flow, 'CONTINUAR_DEPOIS');
    const hasCaptions = !!(text.botao1 && text.botao2);
    const captions = { actionButtonText: 'Continuar depois', closeButton: 'Cancelar' };
    if ((await showRequestText(text, order, hasCaptions ? {} : captions)) !== 'action') return;
    setBusy(true);
    const sent = await upload?.();
    const { answer, closed } = await save(fill?.(order, sent?.groups ?? [], false) ?? order, true);
    if (closed) return tellClosed(closed);
    if (answer.kind !== 'accepted') return tellNotSaved(answer);
    forgetPage();
    if (sent?.unsent) await tellUnsent(sent.unsent);
    showOnly(routesName.homePage);
  });

  const proof: Proof | undefined = demand && {
    demand,
    step,
    onSave: (send) =>
      once(async () => {
        const papers = await send();
        await (papers.unsent ? tellUnsent(papers.unsent) : goOn(papers.groups));
      })(),
    onCancel: () => setDemand(undefined),
  };
  return { busy, onNext, onLater, proof };
}
