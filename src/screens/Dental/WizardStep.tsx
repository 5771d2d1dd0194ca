import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StepFrame } from '#/components/StepFrame';
import { mayLose } from '#/contexts/mayLose';
import { placeBefore, stepNumbers, useWizard } from '#/screens/Dental/wizard';

type Props = Omit<ComponentProps<typeof StepFrame>, 'step' | 'of'> & {
  /** Something was typed or chosen that only "Salvar" keeps. */
  changed?: boolean;
};

/** The frame of every step. Back leads to the step before; from the first one, out of the wizard. */
export function WizardStep({ changed = false, ...props }: Props) {
  const navigation = useNavigation();
  const place = useWizard((wizard) => wizard.place);
  const back = async () => {
    if (!(await mayLose(changed))) return;
    const before = place && placeBefore(place);
    if (before) useWizard.setState({ place: before });
    else navigation.goBack();
  };
  return (
    <StepFrame
      title="Inscrição odontologia"
      onBack={back}
      step={place && stepNumbers[place.step]}
      of={5}
      {...props}
    />
  );
}
