/*
 * Shows a dependent's photo and name in a row, with room for what the caller adds below.
 */
import type { ReactNode } from 'react';
import { PersonRow } from '#/components/PersonRow';
import { TolvText } from '#/components/tolvText';
import { useFace } from '#/screens/Requests/files/photos';
import { useFlow } from '#/screens/Requests/flows';
import type { Dependent } from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';

export function DependentRow({ dependent, children }: { dependent: Dependent; children?: ReactNode }) {
  const { edits } = useFlow();
  // `useFace` is a hook, so it runs on each render without a condition. Lists can show many
  // dependents because each has a row component of its own.
  return (
    <PersonRow
      photo={useFace(dependent)}
      size={96}
      name={StringUtils.formatFullSocialName(dependent)}
      detail="Dependente"
    >
      {edits && !!dependent.credencial && <TolvText>{`Nº da credencial: ${dependent.credencial}`}</TolvText>}
      {children}
    </PersonRow>
  );
}
