/*
 * An inline choice between CPF and CREDENCIAL; the chosen value is held by the caller, not here.
 */
import { RadioGroup } from '#/components/form/RadioGroup';

type Props = { label: string; value: 'cpf' | 'credencial'; onChange: (kind: 'cpf' | 'credencial') => void };

export const DocumentKind = (props: Props) => (
  <RadioGroup
    {...props}
    inline
    options={[
      { value: 'cpf', label: 'CPF' },
      { value: 'credencial', label: 'CREDENCIAL' },
    ]}
  />
);
