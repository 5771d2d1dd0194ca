import { audit, authenticationService, type Identification } from '#/services/authentication';
import { maskEmail, maskPhone } from '#/utils/maskContact';

/** New contacts, as they are sent once they are confirmed. A contact that the person does not have is left out. */
export type ContactChange = {
  email?: string;
  telefones?: { numero: string; tipo: string }[];
  autorizacaoContato?: object;
};

/** Who gets a code, and what follows it. Each screen from the identification to the last code hands this on. */
export type CodeParams = {
  /** The answer to the identification, the logged-in person's record, or what a new visitor has typed. */
  userData?: Partial<Identification>;
  userVisitor?: Identification['visitante'];
  userDataChanged?: ContactChange;
  /** One code is enough. Otherwise the mobile number and the e-mail address are both confirmed. */
  oneCode?: boolean;
  /** The screen that edits contacts has asked for the codes, and waits for them. */
  fromContact?: boolean;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      smsCodeConfirmation: CodeParams;
      emailCodeConfirmation: CodeParams;
    }
  }
}

export type Channel = 'sms' | 'email';

export const channels = {
  sms: {
    send: authenticationService.sendSMS,
    verify: authenticationService.verifySMS,
    /** The new contact, as the request for a code names it. */
    changed: ({ telefones }: ContactChange) => ({ celular: telefones?.[0]?.numero ?? '' }),
    shown: ({ userData, userDataChanged }: CodeParams) =>
      maskPhone(userDataChanged ? userDataChanged.telefones?.[0]?.numero : userData?.celular),
    /** The ids of texts of the screen. */
    word: 'texto1',
    lead: 'texto3',
    noCode: 'COD_SMS_NAO_INFORMADO',
    tooSoon: 'COD_SMS_INTERVALO_DE_REENVIO_NAO_PERMITIDO',
    notSent: 'COD_SMS_CODIGO_NAO_ENVIADO',
  },
  email: {
    send: authenticationService.sendEmail,
    verify: authenticationService.verifyEmailCode,
    changed: ({ email = '' }: ContactChange) => ({ email }),
    shown: ({ userData, userDataChanged }: CodeParams) => maskEmail((userDataChanged ?? userData)?.email),
    word: 'texto2',
    lead: 'texto4',
    noCode: 'COD_EMAIL_NAO_INFORMADO',
    tooSoon: 'COD_EMAIL_INTERVALO_DE_REENVIO_NAO_PERMITIDO',
    notSent: 'COD_EMAIL_CODIGO_NAO_ENVIADO',
  },
};

/** Whether the person has just typed the contact. Otherwise it comes from their record. */
export const isContactNew = ({ userData, userDataChanged }: CodeParams) =>
  !!userDataChanged || !(userData?.credencial || userData?.visitante);

/** Whom the code is for. */
function person(channel: Channel, { userData, userVisitor, userDataChanged }: CodeParams) {
  const who = userData?.credencial
    ? { credencial: userData.credencial }
    : { visitante: userData?.visitante || userVisitor };
  return userDataChanged ? { ...channels[channel].changed(userDataChanged), visitante: null, ...who } : who;
}

/** The server makes the code itself, but wants a `codigo` in the request. */
export const sendCode = (channel: Channel, params: CodeParams) =>
  channels[channel].send({
    // This request takes a new visitor's number as text.
    body: {
      codigo: 'string',
      ...person(channel, { ...params, userVisitor: params.userVisitor?.toString() }),
    },
  });

export const verifyCode = async (channel: Channel, params: CodeParams, codigo: string) =>
  channels[channel].verify({ body: { codigo, ...person(channel, params), audit: await audit() } });
