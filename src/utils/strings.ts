import { site, siteName } from './site';

/**
 * The organisation's list of fixed texts. A new text stands in the file that
 * shows it, unless it is the menu's; what the organisation may reword comes by its code from `#/store/texts`.
 */
export const strings = {
  commons: { warning: 'Atenção' },
  requestError: {
    title: 'Ocorreu um erro!',
    unavailableService: 'Ocorreu um erro ao solicitar o seu pedido. Por favor, tente novamente',
    /** As the booking screens write it. */
    bookingFailed: 'Ocorreu um erro ao solicitar o seu pedido, Por favor, tente novamente',
    noAnswer:
      'Não conseguimos falar com o Tolv. Veja se o celular está conectado à internet e tente de novo.',
  },
  messagesDialog: { actionButtonContinue: 'Continuar' },
  drawerMenu: {
    title: 'Tolv',
    homeScreen: 'Página Inicial',
    myOrders: 'Meus pedidos',
    memberCredential: 'Credencial Tolv',
    visitorCredential: 'Credencial Tolv',
    dermatologicalExam: 'Exame dermatológico',
    scheduling: 'Agendamento',
    credentialData: 'Dados do credenciado',
    visitorData: 'Dados pessoais',
    notification: 'Notificações',
    setup: 'Configurações',
    terms: 'Termos e políticas',
    logout: 'Sair do app',
    payment: 'Pagamentos',
    inscription: 'Cursos e oficinas',
    selfAccreditation: 'Faça a sua credencial',
    odontology: 'Odontologia',
    tickets: 'Ingressos',
  },

  // Log-in, first access and recovery
  login: {
    title: 'Entrar',
    hintCpf: 'Digite o CPF',
    hintCredential: 'Digite a credencial',
    hintPassword: 'Senha',
    forgotPassword: 'Esqueci a senha',
    firstAccess: 'Este é o seu primeiro acesso?',
    createPassword: 'Crie sua senha',
    continue: 'Continuar',
  },
  registerVisitor: {
    hintName: 'Nome completo',
    hintPhoneNumber: 'Digite seu celular',
    continue: 'Continuar',
  },
  identify: {
    title: 'Como prefere se identificar',
    hintCpf: 'Digite o CPF',
    hintCredential: 'Digite a credencial',
    continue: 'Continuar',
  },
  smsVerification: {
    notNumber: 'Este não é meu número',
  },
  notMyNumber: {
    back: 'Voltar ao início',
  },
  firstAccess: {
    continue: 'Continuar',
  },
  terms: {
    titleTermsAndPolicies: 'Termos e políticas',
    accept: 'Li e aceito',
    dontAccept: 'Não aceito',
  },
  dontAccept: {
    back: 'Voltar a página principal',
  },
  acceptTerms: {
    back: 'Voltar a página principal',
    createPassword: 'Criar senha',
  },
  changePassword: {
    title: 'Alterar senha',
    currentPassword: 'Senha atual',
    newPassword: 'Nova senha',
    confirmPassword: 'Confirme a nova senha',
    button: 'Confirmar',
    differentPasswords: 'As senhas devem coincidir',
    incorrectPassword: 'Usuário e/ou senha inválidos',
    requestSuccess: 'Sua senha foi alterada.',
    unconfirmed:
      'Não conseguimos confirmar se a senha foi alterada. Veja se o celular está conectado à internet e tente de novo.',
    requiredField: 'Campo obrigatório',
    incorrectDocumentOrPassword:
      'CPF / credencial ou senha incorretos. Verifique os dados ou crie sua senha.',
  },

  // The credential and personal data
  exhibition: {
    expiredText: 'Validade Expirada',
  },
  renewCredential: { titleCropImage: 'Edição de Imagem' },
  viewingPermission: {
    title: 'Permissão de visualização',
    willCanVisualize: 'Poderá visualizar:',
    errorUpdateVisibility:
      'Não foi possível alterar a visibilidade desta credencial, tente novamente mais tarde.',
  },
  credentialDetails: { holder: 'Titular', dependent: 'Dependente' },
  credentialsDetailsPersonDataPage: {
    title: 'Dados pessoais',
    titleContact: 'Contatos',
    titleAffiliation: 'Filiação',
    employmentBond: 'Vínculo empregatício',
    address: 'Endereço',
    emitter: 'Emissor',
    dateOfBirth: 'Data de nascimento',
    age: 'Idade',
    schooling: 'Escolaridade',
    maritalStatus: 'Estado civil',
  },
  credentialsDetailsContactPage: {
    hintPhoneHome: 'Telefone residencial',
    hintCompanyPhone: 'Telefone comercial',
    hintMobile: 'Celular',
    hintEmail: 'Email',
    authorizeSms: 'Autorizo receber SMS com informações do Tolv',
    authorizeNotification:
      'Autorizo receber notificações pelo aplicativo Credencial Tolv com informações do Tolv',
    authorizeEmail: 'Autorizo receber email com informações do Tolv',
    save: 'Salvar',
    updateSuccess: 'Informações atualizadas.',
    updateError: 'Não foi possível atualizar suas informações, tente novamente mais tarde.',
    phoneHomeInvalidMessage: 'Por favor, informe um telefone residencial válido.',
    phoneCompanyInvalidMessage: 'Por favor, informe um telefone comercial válido.',
    phoneMobileInvalidMessage: 'Por favor, informe um número de celular válido.',
  },
  credentialsDetailsEmploymentBondPage: {
    company: 'Empresa (CNPJ)',
    name: 'Nome',
    status: 'Situação',
    workCard: 'Carteira de trabalho',
    series: 'Série',
  },
  credentialsDetailsAddressPage: {
    address: 'Endereço',
    number: 'Número',
    complement: 'Complemento',
    neighborhood: 'Bairro',
    cep: 'CEP',
    city: 'Cidade',
    state: 'Estado',
  },
  holderView: {
    numberCredencial: 'Nº da credencial',
    category: 'Categoria',
    nationalValidity: 'Validade nacional',
    titleHeader: 'Dados do credenciado',
    birthDate: 'Data de nascimento',
    depndentCpf: 'CPF',
    depndentRGRNE: 'RG ou RNE',
    emitter: 'Emissor',
    maritalStatus: 'Estado civil',
    education: 'Escolaridade',
    motherNameDependent: 'Nome da mãe',
    fatherNameDependent: 'Nome do pai',
    dependentContacts: 'Endereço',
    TelephoneAndEmailContacts: 'Contatos de telefone e e-mail',
    editContacs: 'EDITAR CONTATOS',
    saveBtn: 'SALVAR',
    cancelBtn: 'CANCELAR',
    constinue: 'CONTINUAR',
    textTelephoneAndEmailContacts: {
      contactsText:
        ' É importante manter seu celular e/ou email atualizados para ajudar, caso necessário, na recuperação da senha e manter-se informado. É importante ter acesso à(s) conta(s) informada(s) neste momento porque enviaremos código de verificação específico a seguir.',
      authorizedNotification:
        'Autorizo receber notificações pelo aplicativo Credencial Tolv com informações do Tolv. ',
      authorizedEmail: 'Autorizo receber e-mail com informações do Tolv.',
      authorizedMessage: 'Autorizo receber mensagens com informações do Tolv.',
      cellPhone: 'Telefone celular',
      residentialPhone: 'Telefone residencial',
      commercialPhone: 'Telefone comercial',
      email: 'E-mail',
    },
  },

  // Settings and notifications
  notification: {
    title: 'Notificações',
    cellTitleCredential: 'Quorvane',
    cellTitleExam: 'Exame dermatológico',
    cellTitleSchedule: 'Agendamento',
    footerNotificationEnabled: 'As notificações ficarão disponíveis pelo período de 6 meses após o envio.',
    footerNotificationDisabled: 'Você desabilitou o recebimento de notificações em ',
    footerNotificationDisabledLink: 'Alterar configuração',
    filter: 'Filtrar',
  },
  notificationFilter: { title: 'Filtro de notificações', button: 'Limpar filtro', subject: 'Assunto' },
  notificationSetup: {
    description:
      'Recebimento de Notificações (push notifications pelo aplicativo e site Credencial Tolv) com informações do Tolv',
    textFooter: 'Útima alteração em %s, ',
    changeWebSite: `em site ${siteName}`,
    changeMobile: 'no aplicativo Credencial Tolv',
    changeDesk: 'no balcão da unidade',
  },

  // Bookings, payments and tickets
  schedulingList: {
    idMySchedulesItem: 'MEUS_AGENDAMENTOS',
    title: 'Agendamento',
    mySchedulesItem: 'Meus agendamentos',
    sportsPhysique: 'Atividade esportiva',
    food: 'Tabernil',
    attendance: 'Central de Atendimento',
    dermatologicalExam: 'Exame dermatológico',
    clinicalExam: 'Exame Clinico',
    library: 'Biblioteca',
    exposure: 'Exposição',
    lookout: 'Mirante',
    specialActivities: 'Atividade especial',
    workshop: 'Oficina',
    recreation: 'Recreação',
    valdremaVisit: 'Visita TOLV Valdrema',
    vacationCenter: 'Centro de Férias em Marisquel',
    unavailableSchedules: 'No momento não há agendamentos disponíveis.',
    pool: 'Piscina',
  },
  doScheduleUnits: { title: 'Selecione a unidade' },
  ScheduleExamAvailableUnits: { title: 'Selecione a unidade' },
  exameMoreInfo: { title: 'Informações sobre o exame' },
  myScheduleDetails: {
    buttonDelete: 'Excluir',
    buttonEditCompanions: 'Editar Acompanhantes',
    infoMessage: 'Tem certeza que deseja\nexcluir este agendamento?',
    buttonPositive: 'Sim',
    buttonNegative: 'Não',
    success: 'Agendamento excluído',
  },
  scheduleConfirmation: { success: 'Agendamento feito corretamente', confirm: 'Confirmação' },
  myScheduleEditDependents: { success: 'Acompanhantes editados' },
  exposureConfirmation: {
    scheduleQuantity: 'Quantidade de agendamentos',
    textConfirm: 'Tem certeza que deseja agendar?',
    limitQuantity: 'Limite de até XX agendamento(s)',
  },
  nextPayments: { noSelectionItems: 'Selecione ao menos um vencimento' },
  paymentConfirmation: {
    resume: 'Resumo do pedido',
    messageCountItems: 'É necesário ao menos um vencimento para prosseguir.',
  },
  paymentChoice: {
    paymentForm: 'Forma de pagamento',
    button: 'Finalizar pagamento',
  },
  dataMedicalInscription: { imageType: 'Imagem', cameraType: 'Câmera', fileType: 'Documento' },
  tickets: { ticketsAccess: 'Acessar ingressos', pix: 'PIX' },

  patternDates: {
    dateSchecule: "E, dd MMM yyyy - H'h'mm",
    dateScheculeWithoutHour: 'E, dd MMM yyyy',
  },
  /** Pages below the static store's address, and the organisation's contact page. */
  links: {
    dermatologicalExamination: 'termos/quorvane/pt_BR/info-exame-dermatologico.html',
    talkToUs: `${site}fale-conosco/`,
  },
};
