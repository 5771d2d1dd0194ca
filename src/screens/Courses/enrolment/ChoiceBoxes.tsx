/*
 * Draws one tick box per option inside a labelled frame, with a help button where the option has a
 * tooltip. It keeps no state: a tick builds the whole new answer, and the caller must pass that
 * back as `value`.
 */
import { View } from 'react-native';
import { CheckBox } from '#/components/form/CheckBox';
import { FieldFrame } from '#/components/form/FieldFrame';
import { HelpButton } from '#/screens/Courses/enrolment/HelpButton';

type Props = {
  label: string;
  /**
   * `texto` is also the key and the identity, so options need different texts.
   */
  options: { texto?: string; tooltip?: string }[];
  /** The texts of the ticked ones. */
  value: string[];
  /**
   * Gets the texts in the order of the options: with A, B, C and C ticked, ticking A gives A, C.
   */
  onChange: (value: string[]) => void;
  error?: string;
};

/** A question with several answers, of which any number can be ticked. */
export function ChoiceBoxes({ label, options, value, onChange, error }: Props) {
  return (
    <FieldFrame label={label} error={error}>
      <View role="group" aria-label={label}>
        {options.map(({ texto = '', tooltip }) => (
          <CheckBox
            key={texto}
            label={texto}
            checked={value.includes(texto)}
            onChange={(ticked) =>
              onChange(
                options
                  .map((one) => one.texto ?? '')
                  .filter((one) => (one === texto ? ticked : value.includes(one))),
              )
            }
          >
            {!!tooltip && <HelpButton about={texto} text={tooltip} />}
          </CheckBox>
        ))}
      </View>
    </FieldFrame>
  );
}
