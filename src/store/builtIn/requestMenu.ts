/*
 * Builds the entry page of a credential request as three blocks: the applicant's employment
 * situation, who can be a dependent, and other ways to go on. Items of the first block carry an
 * `id`, while the fixed ones in the other two are made by `details` and open an explanation
 * instead. A caller sets the heading and text of the first block and may add items at the end of
 * the last.
 */
import { site } from '../../utils/site.ts';

/** The entry page of a credential request: what is asked for, and what to know before. */
export type RequestMenu = {
  estilo: 'principal' | 'secundario' | 'terciario';
  titulo: string;
  conteudo?: string;
  itens: {
    titulo: string;
    /** The employment kind that the employer check is asked for. */
    id?: string;
    detalhes?: {
      titulo: string;
      corpo: { conteudo: string };
      /**
       * `rota` holds a path within the app, such as /agendamentos, and `url` a full web address.
       */
      botoes: { texto: string; padrao: boolean; rota?: string; url?: string }[];
    };
  }[];
}[];

type Button = { texto?: string; rota?: string; url?: string };

/**
 * `button` is spread over the default, so `{ texto: 'Agendar', rota: '/agendamentos' }` changes
 * the label and adds a target but stays `padrao`. Left out, the button reads 'Ok, entendi' and
 * leads nowhere.
 */
export const details = (titulo: string, conteudo: string, button: Button = {}) => ({
  titulo,
  detalhes: {
    titulo,
    corpo: { conteudo },
    botoes: [{ texto: 'Ok, entendi', padrao: true, ...button }],
  },
});

type Items = RequestMenu[number]['itens'];

/**
 * The ages in the dependents' texts repeat the limits of the kinships in requestForms.ts. `site`
 * is joined to the path with no slash between, so it must end in one.
 */
export const requestMenu = (titulo: string, conteudo: string, others: Items = []): RequestMenu => [
  {
    estilo: 'principal',
    titulo,
    conteudo,
    itens: [
      { titulo: 'Trabalho com carteira assinada', id: 'TRABALHADOR_EMPREGADO' },
      { titulo: 'Sou aposentado(a)', id: 'TRABALHADOR_APOSENTADO' },
      { titulo: 'Estou desempregado(a) há até 24 meses', id: 'TRABALHADOR_DESEMPREGADO' },
    ],
  },
  {
    estilo: 'secundario',
    titulo: 'Quem pode ser dependente',
    itens: [
      details(
        'Cônjuge e filhos',
        'Cônjuge ou companheiro(a), filhos e enteados de até 20 anos, ou de até 24 se estudantes.',
      ),
      details(
        'Pais, avós, irmãos e netos',
        'Pais, padrastos e madrastas, avós, irmãos e netos de até 20 anos, ou de até 24 se estudantes.',
      ),
    ],
  },
  {
    estilo: 'terciario',
    titulo: 'Outras opções',
    itens: [
      details(
        'Não me encaixo em nenhuma opção',
        'Boa parte da nossa programação é aberta a todos. Faça a sua credencial de atividades na inscrição em um curso.',
        { texto: 'Saiba mais', url: `${site}credencial` },
      ),
      details(
        'Prefiro ser atendido na unidade',
        'Agende um horário na Central de Atendimento e leve os documentos originais.',
        { texto: 'Agendar', rota: '/agendamentos' },
      ),
      ...others,
    ],
  },
];
