import type { Person } from '#/database/person';
import { operation } from '#/services/call';

type FamilyGroup = { cod?: string; credenciados?: Person[] };
type Photo = { cod?: string; foto?: { fotoEmBase64?: string; timestampDaUltimaAtualizacao?: number } };

/** The credentials of the family group, their photos and contacts. */
export const exhibitionService = {
  fetchAccreditedList: operation<FamilyGroup>('member', 'GET exibicao/consulta-credenciado'),
  fetchImageProfile: operation<Photo>('member', 'GET exibicao/consulta-foto'),
  /** The credential stands in the query twice, as the server expects it. */
  fetchCroppedProfileImage: operation<Photo>('member', 'GET exibicao/foto-cropada'),
  updateCroppedImageProfile: operation('member', 'PUT exibicao/foto-cropada'),
  /** Contacts and consents of a member. */
  updateCredentialDetails: operation('member', 'PUT exibicao/credenciado'),
  /** The same right after a code proved who asks. */
  updateData: operation('member', 'PUT exibicao/credenciado', { token: 'given' }),
  /** 404 while the term is not accepted. */
  fetchVaccineTerms: operation('member', 'GET api/termos/vacinacao-covid19'),
  postVaccineTerms: operation('member', 'POST api/termos/vacinacao-covid19'),
};
