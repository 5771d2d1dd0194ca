import { type ComponentType, createContext, type ReactNode, use, useEffect } from 'react';
import { Answered } from '#/components/Answered';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { type Flow, FlowContext, useFlow } from '#/screens/Requests/flows';
import { usePresentRequest } from '#/screens/Requests/order';
import { requestStack } from '#/screens/Requests/requestStack';
import type { CredentialRequest } from '#/services/requestRecords';
import type { Forms, Tags } from '#/store/records';
import { useRemoteFile } from '#/store/useRemoteFile';

/** What a step works with. All of it is there when the step is drawn. */
type Filling = { order: CredentialRequest; forms: Forms; tags: Tags['etiquetas'] };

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
  const order = request.data?.order;

  // The flow's first screen knows where somebody without a request goes on.
  const isLost = request.isSuccess && !request.isFetching && !order;
  // biome-ignore lint/correctness/useExhaustiveDependencies: leads away once
  useEffect(() => {
    if (isLost) navigation.reset({ index: 0, routes: [{ name: flow.first as never }] });
  }, [isLost]);

  if (order && forms && tags && dependentTags) {
    return (
      <FillingContext value={{ order, forms, tags: [...tags, ...dependentTags] }}>{children}</FillingContext>
    );
  }
  return (
    <Screen>
      <Answered query={request}>{() => <Loading />}</Answered>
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
