import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { changeDependent, changeHolder, changeRequest } from '#/screens/Requests/changeRequest';
import { mergeGroups } from '#/screens/Requests/files/fileGroups';
import type { Proof } from '#/screens/Requests/files/RequiredDocuments';
import { type Demand, readRefusal, type Whom } from '#/screens/Requests/files/readRefusal';
import { missingIn } from '#/screens/Requests/files/Slots';
import type { SentFiles } from '#/screens/Requests/files/uploadToOrder';
import { usePapers } from '#/screens/Requests/files/usePapers';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { fullName } from '#/screens/Requests/people/person';
import { unlessClosed } from '#/screens/Requests/presentRequest';
import { requestStack, screenOf } from '#/screens/Requests/requestStack';
import { type Saved, saveRequest } from '#/screens/Requests/saveRequest';
import { showRequestText } from '#/screens/Requests/showRequestText';
import { hasAll } from '#/screens/Requests/steps/tellMissing';
import { tellFailure } from '#/screens/Requests/tellFailure';
import { wayOf } from '#/screens/Requests/wayOf';
import type { Answer } from '#/services/call';
import type { CredentialRequest, FileGroup, Step } from '#/services/requestRecords';
import { escapeHtml } from '#/store/markup';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

type StepSave = {
  step: Step;
  /** Whether the page can be saved. If not, it has told the person why, or returns the documents to ask for. */
  check?: () => boolean | Demand | Promise<boolean | Demand>;
  /** The codes of the documents that the page asks for. */
  papers?: string[];
  /** Functions that send its photos. */
  uploads?: (() => Promise<SentFiles>)[];
  /** Returns a changed copy of the request, with what was typed. `lacking` names documents that are still missing. */
  fill?: (order: CredentialRequest, lacking: string[]) => CredentialRequest;
  /** The dependent whom the page is about. It is saved as a draft: the server checks dependents with the step of their list. */
  of?: Whom;
  /** Called once the server has what was typed, even if a file is still missing. */
  onKept?: (order: CredentialRequest) => unknown;
  /** Leads on after a save, if not to the next step. */
  onSaved?: (order: CredentialRequest) => unknown;
};

/** Names the files that could not be sent, with the reason for the first one. */
async function tellUnsent(unsent: SentFiles['unsent'], more = '') {
  const files = unsent.length > 1 ? 'os arquivos' : 'o arquivo';
  await tell(await unlessClosed(unsent[0]!.failure), {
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

/** The save was made, but the request could not be read back, and so the next step is not known. */
const tellUnread = (failure: Answer) =>
  tell(failure, {
    fallback: { title: 'Atenção', messageDescription: 'Não foi possível saber qual é a próxima etapa.' },
    more: '\n\nO que você preencheu está salvo. Tente de novo para seguir.',
  });

/** The request with new files in one group of a dependent's, or without `of`, of the holder's. */
function withFiles(order: CredentialRequest, of: Whom | undefined, group: FileGroup) {
  const { titular, dependentes } = order.pedido;
  const person = of ? dependentes.find(({ id }) => id === of.id) : titular;
  const change = { anexos: mergeGroups(person?.anexos, [group]) };
  return of ? changeDependent(order, of.id, change) : changeHolder(order, change);
}

/**
 * What the buttons of a page do. Each checks the page, sends its files, saves the request, and only then leads away. While
 * one of them runs, the others do nothing. Give what this returns to `RequestStep`.
 */
export function useStepSave({ step, check, papers = [], uploads = [], fill, of, onKept, onSaved }: StepSave) {
  const flow = useFlow();
  const { order, forms, unsaved } = useFilling();
  const { key } = useRoute();
  const navigation = requestStack.useNavigation();
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
  const [demand, setDemand] = useState<Demand>();
  const { own, asked, upload } = usePapers(step, of, papers, demand);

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

  const leadOn = (saved: CredentialRequest) => {
    if (onSaved) return onSaved(saved);
    if (!flow.edits) {
      const next = flow.steps[flow.steps.indexOf(step) + 1]!;
      return navigation.navigate(screenOf[next]);
    }
    const way = wayOf(saved);
    if (way.next === 'fill') navigation.reset({ index: 0, routes: [{ name: way.screens[0]! }] });
  };

  const forgetAll = () => {
    for (const forget of [...unsaved.values()]) forget();
  };

  /** After a save that was refused: says why, or asks for the documents that the server wants. */
  const answerTo = async ({ answer, isUnread }: Saved, changed: CredentialRequest) => {
    if (isUnread) {
      unsaved.clear();
      return tellUnread(answer);
    }
    const asked = flow.edits ? readRefusal(answer, changed, forms, of) : undefined;
    if (asked?.asks === 'documents') return setDemand(asked);
    if (!asked?.of) return tellFailure(answer);
    const text = await messageOf(flow, 'DEPENDENTE_CAMPOS_OBRIGATORIOS');
    await showRequestText(text, order, {
      messageDescription: `${fullName(asked.of) || 'Dependente'}: ${text.messageDescription}`,
    });
  };

  /**
   * Saves the page, and leads on unless the person is `leaving`. Then the page may be unfinished, and is saved even if some
   * files can't be sent. Returns whether everything got through.
   */
  const save = async (leaving: boolean) => {
    setBusy(true);
    const sent = await Promise.all([upload, ...uploads].map((send) => send()));
    const unsent = sent.flatMap((one) => one.unsent);
    if (unsent.length && !leaving) return void (await tellUnsent(unsent));
    const filled = fill?.(order, missingIn(own)) ?? order;
    const files = sent.flatMap(({ groups }) => groups);
    const whole = files.reduce((held, { of: whom = of, ...group }) => withFiles(held, whom, group), filled);
    const changed = changeRequest(whole, { passo: step });
    const saved = await saveRequest(changed, leaving || !!of, key);
    if (saved.order) onKept?.(saved.order);
    else if (!leaving) return void (await answerTo(saved, changed));
    else if (!saved.isUnread) return void (await tellFailure(saved.answer));
    if (unsent.length) return void (await tellUnsent(unsent, restIsSaved));
    // From now on the page shows what the request holds.
    forgetAll();
    setDemand(undefined);
    if (!leaving) await leadOn(saved.order!);
    return true;
  };

  const onNext = once(async () => {
    const checked = check ? await check() : true;
    if (typeof checked === 'object') return setDemand(checked);
    // In a change of data the server asks for the holder's documents itself, when it wants some.
    const needed = flow.edits && !of ? [] : own;
    if (checked && (await hasAll(flow, missingIn(needed)))) await save(false);
  });

  const onLater = once(async () => {
    const text = await messageOf(flow, 'CONTINUAR_DEPOIS');
    const [actionButtonText, closeButton] = flow.edits
      ? ['Sim', 'Não']
      : [String(text.botao2 || 'Continuar depois'), String(text.botao1 || 'Cancelar')];
    const choice = await showRequestText(text, order, { actionButtonText, closeButton });
    if (choice === 'action' && (await save(true))) showOnly(routesName.homePage);
  });

  /** For every other way out of the page: asks whether to save first. */
  const leave = (go: () => unknown) =>
    once(async () => {
      const choice = unsaved.size ? await showDialog(saveFirst) : 'close';
      if (choice === 'close') forgetAll();
      else if (choice !== 'action' || !(await save(true))) return;
      go();
    })();

  const proof: Proof | undefined = demand && {
    demand,
    slots: asked,
    busy,
    onSave: once(() => save(false)),
    onCancel: () => setDemand(undefined),
  };
  return { busy, onNext, onLater, leave, proof, slots: own };
}
