import { useRef, useState } from 'react';
import { showDialog } from '#/components/dialogs';
import { showRequestText } from '#/components/showRequestText';
import { tell } from '#/components/tell';
import { mergeGroups } from '#/screens/Requests/files/fileGroups';
import type { Proof } from '#/screens/Requests/files/RequiredDocuments';
import { type Demand, readRefusal, type Whom } from '#/screens/Requests/files/readRefusal';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { openOrder } from '#/screens/Requests/openOrder';
import { closedRequest, closeRequest, type Saved, saveRequest } from '#/screens/Requests/order';
import { changeDependent, changeHolder } from '#/screens/Requests/people/changePeople';
import { fullName } from '#/screens/Requests/people/person';
import { requestStack } from '#/screens/Requests/requestStack';
import { tellNotSaved } from '#/screens/Requests/tellNotSaved';
import type { Sent } from '#/screens/Requests/uploadToOrder';
import type { Answer } from '#/services/call';
import type { CredentialRequest, FileGroup, Step } from '#/services/requestRecords';
import { escapeHtml } from '#/utils/markup';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

type StepSave = {
  step: Step;
  /** Gives whether all is there, and tells what is not; or the papers that are to be asked for. */
  check?: () => boolean | Demand | Promise<boolean | Demand>;
  /** "CONTINUAR" saves a draft too. */
  draft?: boolean;
  /** Files of whom the page is about. */
  upload?: () => Promise<Sent>;
  /** The request with what else the page holds; the one that it is given stays as it is. */
  fill?: (order: CredentialRequest, isChecked: boolean) => CredentialRequest;
  /** The dependent whom the page is about. */
  of?: Whom;
  /** The request holds what the page does. */
  onKept?: (order: CredentialRequest) => unknown;
  /** Where a success leads, when it is not to the next step. */
  onSaved?: (order: CredentialRequest) => unknown;
};

/** Names the files that did not get through; what stopped the first one stopped the others, too. */
async function tellUnsent(unsent: Sent['unsent'], more = '') {
  const { failure } = unsent[0]!;
  const closed = failure.kind === 'refused' ? await closedRequest() : undefined;
  if (closed) return closeRequest(closed);
  const files = unsent.length > 1 ? 'os arquivos' : 'o arquivo';
  await tell(failure, {
    fallback: { title: 'Atenção', messageDescription: `Não foi possível enviar ${files}:` },
    more: `\n\n${unsent.map(({ name }) => escapeHtml(name)).join('\n')}${more}`,
  });
}

const restIsSaved =
  '\n\nO resto está salvo. Tente salvar de novo, ou saia sem salvar: só o que faltou fica de fora.';

const saveFirst = {
  title: 'Salvar o que você preencheu?',
  messageDescription: 'O que você mudou nesta página ainda não foi salvo.',
  actionButtonText: 'SALVAR',
  closeButton: 'NÃO SALVAR',
};

/** What was sent is there, but not what comes next. */
const tellUnread = (failure: Answer) =>
  tell(failure, {
    fallback: { title: 'Atenção', messageDescription: 'Não foi possível saber qual é a próxima etapa.' },
    more: '\n\nO que você preencheu está salvo. Tente de novo para seguir.',
  });

/** What is wrong with the family, or with how to reach it. */
const isOfFamily = (answer: Answer) =>
  answer.kind === 'refused' && /DEPENDENTE|CONTATO/.test(answer.cod ?? '');

/** The request with more files of the holder, or of a dependent. */
function withFiles(order: CredentialRequest, of: Whom | undefined, groups: FileGroup[] = []) {
  if (!groups.length) return order;
  const { titular, dependentes } = order.pedido;
  const person = of ? dependentes.find(({ id }) => id === of.id) : titular;
  const change = { anexos: mergeGroups(person?.anexos, groups) };
  return of ? changeDependent(order, of.id, change) : changeHolder(order, change);
}

/** The ways on from a step: check, files, save, and only then away. While one is on its way, no other begins. */
export function useStepSave({ step, check, upload, fill, draft = false, of, onKept, onSaved }: StepSave) {
  const flow = useFlow();
  const { order, forms, unsaved } = useFilling();
  const navigation = requestStack.useNavigation();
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

  /** Once the request holds what was typed, the page shows it from there. */
  const forget = () => {
    for (const one of [...unsaved.values()]) one();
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

  /** Tells why a save failed; `asked` is what it asks for. */
  const tellWhy = async ({ answer, closed, isUnread }: Saved, asked?: Demand) => {
    if (closed) return closeRequest(closed);
    if (isUnread) {
      unsaved.clear();
      return tellUnread(answer);
    }
    if (!asked?.of) return tellNotSaved(answer);
    const text = await messageOf(flow, 'DEPENDENTE_CAMPOS_OBRIGATORIOS');
    await showRequestText(text, order, {
      messageDescription: `${fullName(asked.of)}: ${text.messageDescription}`,
    });
  };

  /**
   * Asks for the papers that are missing, or tells why a save failed. The last page of a dependent is not held up by
   * what the family lacks: it is kept as a draft, which this gives, and the list says who lacks what.
   */
  const answerTo = async (failed: Saved, changed: CredentialRequest, unchecked: CredentialRequest) => {
    const asked = flow.edits && !failed.closed ? readRefusal(failed.answer, changed, forms, of) : undefined;
    const isLastPage = !!of && !draft;
    const isOfOther = isLastPage && !!asked?.of && asked.of.id !== of.id;
    if (asked?.asks === 'documents' && !isOfOther) {
      setDemand(asked);
      return;
    }
    const kept = isLastPage && isOfFamily(failed.answer) ? await save(unchecked, true) : undefined;
    if (kept && !kept.order) await tellWhy(kept);
    else if (!isOfOther) await tellWhy(failed, asked);
    return kept?.order;
  };

  const goOn = async (papers?: FileGroup[]) => {
    setBusy(true);
    const sent = await upload?.();
    if (sent?.unsent.length) return tellUnsent(sent.unsent);
    const filled = (isChecked: boolean) => {
      const own = withFiles(fill?.(order, isChecked) ?? order, of, sent?.groups);
      return withFiles(own, demand?.of, papers);
    };
    const changed = filled(true);
    const saved = await save(changed, draft);
    const kept = saved.order ?? (await answerTo(saved, changed, filled(false)));
    if (!kept) return;
    setDemand(undefined);
    onKept?.(kept);
    forget();
    await lead(kept);
  };

  const onNext = once(async () => {
    const checked = check ? await check() : true;
    if (typeof checked === 'object') return setDemand(checked);
    if (checked) await goOn();
  });

  /** Saves the page as it is, unfinished or not. Gives whether all of it got through. */
  const keep = async () => {
    setBusy(true);
    const { groups = [], unsent = [] } = (await upload?.()) ?? {};
    const saved = await save(withFiles(fill?.(order, false) ?? order, of, groups), true);
    if (saved.order) onKept?.(saved.order);
    if (!saved.order && !saved.isUnread) await tellWhy(saved);
    else if (unsent.length) await tellUnsent(unsent, restIsSaved);
    else {
      forget();
      return true;
    }
  };

  const onLater = once(async () => {
    const text = await messageOf(flow, 'CONTINUAR_DEPOIS');
    const hasCaptions = !!(text.botao1 && text.botao2);
    const captions = flow.edits
      ? { actionButtonText: 'Sim', closeButton: 'Não' }
      : { actionButtonText: 'Continuar depois', closeButton: 'Cancelar' };
    const choice = await showRequestText(text, order, hasCaptions && !flow.edits ? {} : captions);
    if (choice === 'action' && (await keep())) showOnly(routesName.homePage);
  });

  /** For every way out of the page that saves nothing by itself. */
  const leave = (go: () => unknown) =>
    once(async () => {
      const choice = unsaved.size ? await showDialog(saveFirst) : 'close';
      if (choice === 'close' || (choice === 'action' && (await keep()))) go();
    })();

  const proof: Proof | undefined = demand && {
    demand,
    step,
    busy,
    onSave: (send) =>
      once(async () => {
        setBusy(true);
        const papers = await send();
        await (papers.unsent.length ? tellUnsent(papers.unsent) : goOn(papers.groups));
      })(),
    onCancel: () => setDemand(undefined),
  };
  return { busy, onNext, onLater, leave, proof };
}
