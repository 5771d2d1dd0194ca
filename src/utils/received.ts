/** Credential numbers, which some answers write as text. */
const numbers = ['credencial', 'numeroCredencial', 'credencialDoVisualizador', 'credencialDoVisualizavel'];

/** Texts of digits, which some answers write as numbers. */
const texts = ['cpf', 'celular'];

/** Null means that the time to give tickets back is over; absent, that there is no limit. So null must stay. */
const deadline = 'dataLimiteDevolucao';

const asNumber = (value: unknown) => (String(Number(value)) === value ? Number(value) : value);

/** A number has lost the zeros that a CPF may begin with. */
const asText = (name: string, value: number) => String(value).padStart(name === 'cpf' ? 11 : 0, '0');

/**
 * Data from outside in the one form that is read here. What is null is as good as absent, so that defaults stand in for
 * it and nobody who goes through a list need look for gaps.
 */
export function received<T>(data: T): T {
  if (Array.isArray(data)) return data.filter((entry) => entry != null).map(received) as T;
  if (!data || typeof data !== 'object') return data;
  const known = Object.entries(data).filter(([name, value]) => value !== null || name === deadline);
  const read = (name: string, value: unknown) => {
    if (numbers.includes(name)) return asNumber(value);
    return texts.includes(name) && value && typeof value === 'number' ? asText(name, value) : received(value);
  };
  return Object.fromEntries(known.map(([name, value]) => [name, read(name, value)])) as T;
}
