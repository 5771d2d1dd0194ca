import { Foot } from '#/components/Foot';
import { Screen, type ScreenProps } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { WizardPagination } from '#/components/WizardPagination';

type Props = ScreenProps & {
  /** Which step this is, of how many; a page between two steps has no number. */
  step?: number;
  of: number;
  /** Stands beside the number. */
  name?: string;
  onNext?: () => unknown;
  /** The word of the button. */
  next?: string;
  /** Leads to the step before, without saving. */
  onPrevious?: () => unknown;
  /** Leads out, with what was typed kept for another day. */
  onLater?: () => unknown;
};

/** One step of a form that has several: how far it has come, what it asks, and the way on at its end. */
export function StepFrame({
  step,
  of,
  name,
  children,
  onNext,
  next = 'CONTINUAR',
  onPrevious,
  onLater,
  ...screen
}: Props) {
  return (
    <Screen {...screen}>
      {!!step && <WizardPagination numberOfSteps={of} currentStep={step} name={name} />}
      {children}
      {onNext && (
        <Foot>
          <TolvButton title={next} onPress={onNext} />
          {onPrevious && <TolvButton look="secondary" title="VOLTAR ETAPA" onPress={onPrevious} />}
          {onLater && <TolvButton look="plain" title="CONTINUAR DEPOIS" onPress={onLater} />}
        </Foot>
      )}
    </Screen>
  );
}
