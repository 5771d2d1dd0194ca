import { View } from 'react-native';
import { CheckBox } from '#/components/form/CheckBox';
import { FieldFrame } from '#/components/form/FieldFrame';
import { IconButton } from '#/components/IconButton';
import { showDialog } from '#/contexts/dialogs';

type Props = {
  label: string;
  options: { texto?: string; tooltip?: string }[];
  /** The texts of the ticked ones. */
  value: string[];
  onChange: (value: string[]) => void;
  error?: string;
};

/** Several of some answers. */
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

export function HelpButton({ about, text }: { about: string; text: string }) {
  return (
    <IconButton
      icon="info"
      label={`Ajuda: ${about}`}
      onPress={() => showDialog({ title: about, messageDescription: text })}
    />
  );
}
