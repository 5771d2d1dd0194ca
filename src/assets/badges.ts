type Look = { text: string; color: string; ink?: string };

const rating = (text: string, color: string): Look => ({ text, color });

/** Pictures that are a few letters on a colour. */
export const badges = {
  // Age ratings, and the same ratings given by the organisers themselves.
  freeClassification: rating('L', '#0C8A42'),
  tenYearsClassification: rating('10', '#0F6DB3'),
  twelveYearsClassification: rating('12', '#8A6500'),
  fourteenYearsClassification: rating('14', '#B84A00'),
  sixteenYearsClassification: rating('16', '#C2191F'),
  eighteenYearsClassification: rating('18', '#000000'),
  freeClassificationAl: rating('AL', '#0C8A42'),
  tenYearsClassificationAl: rating('A10', '#0F6DB3'),
  twelveYearsClassificationAl: rating('A12', '#8A6500'),
  fourteenYearsClassificationAl: rating('A14', '#B84A00'),
  sixteenYearsClassificationAl: rating('A16', '#C2191F'),
  eighteenYearsClassificationAl: rating('A18', '#000000'),

  visa: rating('VISA', '#1A2A6C'),
  mastercard: rating('MASTER', '#8A2A0B'),
  hipercard: rating('HIPER', '#A3161B'),
  elo: rating('ELO', '#222222'),

  // What a course costs whom.
  inscriptionPlena: { text: 'PLENA', color: '#FFC90D', ink: '#000000' },
  inscriptionInteira: rating('INTEIRA', '#444444'),
  inscriptionMeia: rating('MEIA', '#0F6DB3'),
} satisfies Record<string, Look>;

export type BadgeName = keyof typeof badges;

const years = ['ten', 'twelve', 'fourteen', 'sixteen', 'eighteen'] as const;

/** The badge of a server's code: "LIVRE", "L", "10 anos", "10_ANOS", "A10". */
export function ageRating(code: string | undefined): BadgeName | undefined {
  const [, own, age] = /^(A?)(L|\d\d)/i.exec((code ?? '').trim()) ?? [];
  if (!age) return undefined;
  const year = age.toUpperCase() === 'L' ? 'free' : years[(Number(age) - 10) / 2];
  if (!year) return undefined;
  return `${year === 'free' ? 'free' : (`${year}Years` as const)}Classification${own ? 'Al' : ''}`;
}
