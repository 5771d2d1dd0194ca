import { ageRating } from '#/assets/badges';
import { Badge } from '#/components/Badge';

/** From which age on something is meant for, by the server's code: "10 anos", "LIVRE". */
export function AgeRating({ code }: { code: string | undefined }) {
  const name = ageRating(code);
  return name ? <Badge name={name} label={`Classificação indicativa: ${code}`} /> : null;
}
