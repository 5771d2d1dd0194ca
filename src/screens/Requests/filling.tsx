import { useIsFocused, useRoute } from '@react-navigation/native';
import { type ComponentType, createContext, type ReactNode, use, useEffect, useState } from 'react';
import { Unanswered } from '#/components/Answered';
import { LoadingCover } from '#/components/LoadingCover';
import { Screen } from '#/components/Screen';
import { type Flow, FlowContext, flowOf, useFlow } from '#/screens/Requests/flows';
import { leaveClosed } from '#/screens/Requests/leaveClosed';
import { usePresentRequest } from '#/screens/Requests/order';
import { requestStack } from '#/screens/Requests/requestStack';
import { isSent } from '#/screens/Requests/wayOf';
import type { CredentialRequest } from '#/services/requestRecords';
import type { Forms, Tags } from '#/store/records';
import { useRemoteFile } from '#/store/useRemoteFile';

/** What a step works with. All of it is there when the step is drawn. */
type Filling = {
  order: CredentialRequest;
  forms: Forms;
  tags: Tags['etiquetas'];
  /** What was typed or chosen on the page and no server has yet, each with how to forget it. */
  unsaved: Map<string, () => void>;
};

const FillingContext = createContext<Filling | null>(null);

export const useFilling = () => use(FillingContext)!;

/** Around a step: the request, and what its forms offer and ask for. */
function Filled({ children }: { children: ReactNode }) {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const request = usePresentRequest();
  const forms = useRemoteFile(flow.forms);
  const tags = useRemoteFile(flow.tags)?.etiquetas;
  const dependentTags = useRemoteFile(flow.dependentTags)?.etiquetas;
  const { open, order: held, unread } = request.data ?? {};
  // Another phone may have begun one of another kind.
  const order = held && flowOf(held) === flow ? held : undefined;
  const isFocused = useIsFocused();
  const [unsaved] = useState(() => new Map<string, () => void>());
  const { key } = useRoute();
  // Another page has saved something that this one does not know yet.
  const isOld = isFocused && !!unread && unread.by !== key;
  useEffect(() => {
    if (isOld) request.refetch();
  }, [isOld, request.refetch]);

  const isLost = isFocused && request.isSuccess && !request.isFetching && !order;
  // biome-ignore lint/correctness/useExhaustiveDependencies: leads away once
  useEffect(() => {
    if (!isLost) return;
    if (open && isSent(open)) leaveClosed(open);
    // The flow's first screen knows where somebody without a request goes on.
    else navigation.reset({ index: 0, routes: [{ name: flow.first }] });
  }, [isLost]);

  // Once a page is drawn it stays, with what is typed there: what it waits for lies over it.
  if (order && forms && tags && dependentTags) {
    return (
      <FillingContext value={{ unsaved, order, forms, tags: [...tags, ...dependentTags] }}>
        {children}
        {isOld && request.isFetching && <LoadingCover />}
      </FillingContext>
    );
  }
  return (
    <Screen>
      <Unanswered query={request} />
    </Screen>
  );
}

/** A flow's screens know what they belong to; those `duringRequest` also have the request that they fill in. */
export const screensOf = (flow: Flow) => ({
  inFlow: (Content: ComponentType) => () => (
    <FlowContext value={flow}>
      <Content />
    </FlowContext>
  ),
  duringRequest: (Content: ComponentType) => () => (
    <FlowContext value={flow}>
      <Filled>
        <Content />
      </Filled>
    </FlowContext>
  ),
});
