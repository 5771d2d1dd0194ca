type DentalPeriods = { periodos: { codigo: string; descricao: string; tag: string }[] };

/** The parts of the day in which somebody can be treated. */
const odontoConstants: DentalPeriods = {
  periodos: [
    { codigo: 'M', descricao: 'Manhã (07:00 - 12:00)', tag: 'manha' },
    { codigo: 'T', descricao: 'Tarde (12:00 - 18:00)', tag: 'tarde' },
    { codigo: 'N', descricao: 'Noite (18:00 - 21:00)', tag: 'noite' },
  ],
};

export default odontoConstants;
