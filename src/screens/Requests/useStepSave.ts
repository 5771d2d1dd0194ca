import { useRef, useState } from 'react';
import { showRequestText } from '#/components/showRequestText';
import { tell } from '#/components/tell';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { saveRequest } from '#/screens/Requests/order';
import { requestStack } from '#/screens/Requests/requestStack';
import type { Answer } from '#/services/call';
import type { CredentialRequest, FileGroup, Step } from '#/services/requestRecords';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** What became of the files that a step sends. */
export type Sent = {
  groups: FileGroup[];
  /** The first one that could not be sent. */
  unsent?: { name: string; failure: Answer };
};

type StepSave = {
  step: Step;
  /** Gives whether all is there, and tells what is not. */
  check?: () => boolean | Promise<boolean>;
  upload?: () => Promise<Sent>;
  /** The request with what the step holds; the one that it is given stays as it is. */
  fill?: (order: CredentialRequest, groups: FileGroup[]) => CredentialRequest;
  /** "CONTINUAR" saves a draft too. */
  draft?: boolean;
  /** Where a success leads, when it is not to the next step. */
  onSaved?: (order: CredentialRequest) => unknown;
};

const notSaved = 'Ocorreu algum erro ao enviar a solicitação, favor tente novamente';

export const tellNotSaved = (answer: Answer) =>
  tell(answer, { fallback: { title: 'Atenção', messageDescription: notSaved } });

const tellUnsent = ({ name, failure }: NonNullable<Sent['unsent']>) =>
  tell(failure, {
    fallback: { title: 'Atenção', messageDescription: 'Não foi possível enviar o arquivo:' },
    more: `\n\n${name}`,
  });

/** The two ways on from a step: check, files, save, and only then away. While one is on its way, no other begins. */
export function useStepSave({ step, check, upload, fill, draft = false, onSaved }: StepSave) {
  const flow = useFlow();
  const { order } = useFilling();
  const navigation = requestStack.useNavigation();
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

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

  const save = async (groups: FileGroup[], asDraft: boolean) => {
    const { pedido, ...filled } = fill?.(order, groups) ?? order;
    return saveRequest({ ...filled, pedido: { ...pedido, passo: step, finalizar: false } }, asDraft);
  };

  const onNext = once(async () => {
    if (check && !(await check())) return;
    setBusy(true);
    const sent = await upload?.();
    if (sent?.unsent) return tellUnsent(sent.unsent);
    const saved = await save(sent?.groups ?? [], draft);
    if (!saved.order) return tellNotSaved(saved.answer);
    if (onSaved) return onSaved(saved.order);
    const next = flow.steps.findIndex(([code]) => code === step) + 1;
    navigation.navigate(flow.steps[next]![1] as never);
  });

  const onLater = once(async () => {
    const text = await messageOf(flow, 'CONTINUAR_DEPOIS');
    const hasCaptions = !!(text.botao1 && text.botao2);
    const captions = { actionButtonText: 'Continuar depois', closeButton: 'Cancelar' };
    if ((await showRequestText(text, order, hasCaptions ? {} : captions)) !== 'action') return;
    setBusy(true);
    const sent = await upload?.();
    const { answer } = await save(sent?.groups ?? [], true);
    if (answer.kind !== 'accepted') return tellNotSaved(answer);
    if (sent?.unsent) await tellUnsent(sent.unsent);
    showOnly(routesName.homePage);
  });

  return { busy, onNext, onLater };
}
