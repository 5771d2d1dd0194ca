/** The parameters of all screens of the first access. Each hands on all that it got. */
export type FirstAccessParams = {
  origin?: 'forgotPassword' | 'createPassword';
  hasPassword?: boolean;
  username?: string;
  hasCredential?: boolean;
  credential?: number;
  visitorId?: number | string;
  cpf?: string;
  /** Proves that a code was right. */
  token?: string;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      firstAccess: FirstAccessParams;
      identify: FirstAccessParams;
      smsVerification: FirstAccessParams;
      notMyNumber: FirstAccessParams;
      terms: FirstAccessParams;
      dontAcceptTerms: FirstAccessParams;
      acceptTerms: FirstAccessParams;
      registerVisitor: FirstAccessParams;
    }
  }
}
