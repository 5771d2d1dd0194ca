/** The groups of the home page; the grid shows when one of them is for the member's kind of credential. */
export type HomeGroups = { title: string; pages: { permissions: string[] }[] }[];

const home: HomeGroups = [
  {
    title: 'Aproveite o Tolv',
    pages: [
      {
        permissions: [
          'TIPO_CREDENCIAL_PLENA',
          'TIPO_CREDENCIAL_MIS',
          'TIPO_CREDENCIAL_ATIVIDADE',
          'TIPO_CREDENCIAL_VISITANTE',
        ],
      },
    ],
  },
];

export default home;
