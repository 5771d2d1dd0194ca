import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { showRequestText } from '#/components/showRequestText';
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { mergeGroups } from '#/screens/Requests/files/fileGroups';
import { missingIn, usePapers } from '#/screens/Requests/files/papers';
import type { Proof } from '#/screens/Requests/files/RequiredDocuments';
import { type Demand, readRefusal, type Whom } from '#/screens/Requests/files/readRefusal';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { type Saved, saveRequest, unlessClosed } from '#/screens/Requests/order';
import { changeDependent, changeHolder, changeRequest } from '#/screens/Requests/people/changePeople';
import { fullName } from '#/screens/Requests/people/person';
import { requestStack, screenOf } from '#/screens/Requests/requestStack';
import { hasAll } from '#/screens/Requests/steps/tellMissing';
import { tellNotSaved } from '#/screens/Requests/tellNotSaved';
import type { Sent } from '#/screens/Requests/uploadToOrder';
import { wayOf } from '#/screens/Requests/wayOf';
import type { Answer } from '#/services/call';
import type { CredentialRequest, FileGroup, Step } from '#/services/requestRecords';
import { escapeHtml } from '#/store/markup';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

type StepSave = {
  step: Step;
  /** Gives whether all is there, and tells what is not; or the papers that are to be asked for. */
  check?: () => boolean | Demand | Promise<boolean | Demand>;
  /** The papers that the page asks for, of whom it is about, by their codes. */
  papers?: string[];
  /** Send its other files. */
  uploads?: (() => Promise<Sent>)[];
  /** The request with what else the page holds, which may lack papers; the one that it is given stays as it is. */
  fill?: (order: CredentialRequest, lacking: string[]) => CredentialRequest;
  /** The dependent whom the page is about: it is kept as a draft, and the server checks the family with its list. */
  of?: Whom;
  /** The request holds what the page does. */
  onKept?: (order: CredentialRequest) => unknown;
  /** Where a success leads, when it is not to the next step. */
  onSaved?: (order: CredentialRequest) => unknown;
};

/** Names the files that did not get through; what stopped the first one stopped the others, too. */
async function tellUnsent(unsent: Sent['unsent'], more = '') {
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

/** What was sent is there, but not what comes next. */
const tellUnread = (failure: Answer) =>
  tell(failure, {
    fallback: { title: 'Atenção', messageDescription: 'Não foi possível saber qual é a próxima etapa.' },
    more: '\n\nO que você preencheu está salvo. Tente de novo para seguir.',
  });

/** The request with a group of files of the holder, or of a dependent, in the place of the one that it had. */
function withFiles(order: CredentialRequest, of: Whom | undefined, group: FileGroup) {
  const { titular, dependentes } = order.pedido;
  const person = of ? dependentes.find(({ id }) => id === of.id) : titular;
  const change = { anexos: mergeGroups(person?.anexos, [group]) };
  return of ? changeDependent(order, of.id, change) : changeHolder(order, change);
}

/** The ways on from a step: check, files, save, and only then away. While one is on its way, no other begins. */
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

  const lead = (saved: CredentialRequest) => {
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

  /** Tells why the page can't be gone on from, or asks for the papers that are missing. */
  const answerTo = async ({ answer, isUnread }: Saved, changed: CredentialRequest) => {
    if (isUnread) {
      unsaved.clear();
      return tellUnread(answer);
    }
    const asked = flow.edits ? readRefusal(answer, changed, forms, of) : undefined;
    if (asked?.asks === 'documents') return setDemand(asked);
    if (!asked?.of) return tellNotSaved(answer);
    const text = await messageOf(flow, 'DEPENDENTE_CAMPOS_OBRIGATORIOS');
    await showRequestText(text, order, {
      messageDescription: `${fullName(asked.of) || 'Dependente'}: ${text.messageDescription}`,
    });
  };

  /**
   * Saves the page and leads on. Whoever is `leaving` saves it unfinished or not, and without the files that a bad line
   * holds up: this gives whether all of it got through.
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
    else if (!saved.isUnread) return void (await tellNotSaved(saved.answer));
    if (unsent.length) return void (await tellUnsent(unsent, restIsSaved));
    // The request holds what was typed: the page shows it from there.
    forgetAll();
    setDemand(undefined);
    if (!leaving) await lead(saved.order!);
    return true;
  };

  const onNext = once(async () => {
    const checked = check ? await check() : true;
    if (typeof checked === 'object') return setDemand(checked);
    // Of the holder, a change of data needs only what the server asks for.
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

  /** For every way out of the page that saves nothing by itself. */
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
