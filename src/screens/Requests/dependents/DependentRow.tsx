import type { ReactNode } from 'react';
import { PersonRow } from '#/components/PersonRow';
import { TolvText } from '#/components/tolvText';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import type { Dependent } from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';
import { validateUrlContainsToken } from '#/utils/validations';

const photoOf = ({ anexos = [] }: Dependent, token = '') => {
  const [face, whole] = ['FOTO_CROPADA', 'FOTO_ORIGINAL'].map((kind) => {
    const url = anexos.find(({ grupo }) => grupo.endsWith(kind))?.arquivos[0]?.url;
    return url && validateUrlContainsToken(url, token);
  });
  return { croppedProfileImage: face, imageProfile: whole };
};

/** Somebody of the request: photo and name, and what else stands there. */
export function DependentRow({ dependent, children }: { dependent: Dependent; children?: ReactNode }) {
  const { edits } = useFlow();
  const { order } = useFilling();
  return (
    <PersonRow
      photo={photoOf(dependent, order.pedido.titular.token)}
      size={96}
      name={StringUtils.formatFullSocialName(dependent)}
      detail="Dependente"
    >
      {edits && !!dependent.credencial && <TolvText>{`Nº da credencial: ${dependent.credencial}`}</TolvText>}
      {children}
    </PersonRow>
  );
}
