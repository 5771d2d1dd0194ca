/*
 * Checks the label and value rows made from a registered person, once with a filled record and
 * once with its parts missing or null.
 */
import { expect, test } from 'vitest';
import { personOf } from '#/database/schemas';
import { registeredData } from '#/screens/HolderData/registeredData';

test('the pages of what is registered', () => {
  const user = {
    documentos: [
      { tipo: 'RG', numero: '123', emissor: 'SSP/SP' },
      { tipo: 'CPF', numero: '456', emissor: '' },
    ],
    dataDeNascimento: '1990-07-15T00:00:00.000+0000',
    escolaridade: 'ENSINO MÉDIO COMPLETO',
    filiacao: [{ tipo: 'MAE', nome: 'ROSA DA SILVA' }],
    enderecos: [
      { tipoEndereco: 'COMERCIAL', logradouro: 'OUTRA' },
      { tipoEndereco: 'PRINCIPAL', titulo: 'RUA', logradouro: 'DA PAZ', cidade: 'SÃO PAULO' },
    ],
  };
  // The CPF has an empty issuer and so gets no 'Emissor' row. The age depends on the day the test
  // runs, so any number will do.
  expect(registeredData.person(user)).toEqual([
    ['RG', '123'],
    ['Emissor', 'SSP/SP'],
    ['CPF', '456'],
    ['Data de nascimento', '15/07/1990'],
    ['Idade', expect.any(Number)],
    ['Escolaridade', 'Ensino médio completo'],
    ['Estado civil', ''],
  ]);
  expect(registeredData.affiliation(user)).toEqual([['Mae', 'Rosa da Silva']]);
  // The main address stands second in the record, so taking the first would fail here. Empty
  // objects are rows whose content is not compared.
  expect(registeredData.address(user)).toMatchObject([
    ['Endereço', 'Rua da Paz'],
    {},
    {},
    {},
    {},
    ['Cidade', 'São Paulo'],
    {},
  ]);
});

test('a record without its parts leaves the values empty', () => {
  // Joining the values would expose an 'undefined' or 'NaN' written out as text.
  const values = Object.values(registeredData).flatMap((page) => page({}).map(([, value]) => value ?? ''));
  expect(values.join('')).toBe('');
  const withNulls = {
    documentos: null,
    filiacao: null,
    enderecos: null,
    vinculoEmpregaticio: { ctps: null },
  };
  for (const page of Object.values(registeredData))
    expect(() => page(personOf(JSON.stringify(withNulls)))).not.toThrow();
});
