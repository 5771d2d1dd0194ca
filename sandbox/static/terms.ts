/** The pages that the organisation publishes as HTML. */
const section = (title: string, ...paragraphs: string[]) =>
  `<h3>${title}</h3>${paragraphs.map((text) => `<p>${text}</p>`).join('')}`;

/**
 * Kept as a list of pieces because both policy texts spread it after their own opening. `section`
 * puts its paragraphs into the HTML as they are, which is why the link in the last one works; a
 * literal `<` or `&` has to be written as an entity.
 */
const privacy = [
  section(
    'Dados que usamos',
    'Para fazer o seu cadastro e oferecer os nossos serviços, usamos os dados que você informa: nome, CPF, data de nascimento, contatos e, na credencial, foto e vínculo de trabalho.',
    'Também guardamos o modelo do aparelho e o horário dos acessos, para proteger a sua conta.',
  ),
  section(
    'Para que usamos',
    'Os dados servem para identificar você nas unidades, agendar atividades, vender ingressos e avisar sobre o que você marcou. Não vendemos os seus dados.',
    'Mensagens sobre a programação só são enviadas com a sua autorização, que pode ser retirada a qualquer momento em Configurações.',
  ),
  section(
    'Seus direitos',
    'Você pode consultar, corrigir e pedir a exclusão dos seus dados em qualquer Central de Atendimento ou pela página <a href="https://www.tolv.example/fale-conosco/">Fale conosco</a>.',
  ),
];

/**
 * `who` lands in the middle of a sentence, after "para", so it must be a plural noun such as
 * 'credenciados'. The result is a list and not yet a text, so that `privacy` can follow before the
 * join.
 */
const use = (who: string) => [
  '<h2>Termo de uso e política de privacidade</h2>',
  `<p>Estas são as regras do aplicativo Credencial Tolv e da Lusquena Digital para ${who}. Leia com calma: é preciso aceitar para continuar.</p>`,
  section(
    'O que é o aplicativo',
    'Com ele você se identifica nas unidades, agenda atividades, se inscreve em cursos, compra ingressos e acompanha os seus pedidos.',
  ),
  section(
    'Sua conta',
    'A conta é pessoal. Guarde a sua senha e não a passe a ninguém, nem a quem disser que é do Tolv.',
    'A credencial pode ser usada em um aparelho de cada vez. Ao entrar em outro, o primeiro é desconectado.',
  ),
];

/**
 * `request` follows "pedido de" and has to read on from there: 'credencial' gives "o pedido de
 * credencial". Unlike `use`, this one joins its pieces itself, so its result goes straight into
 * `terms`.
 */
const order = (title: string, request: string) =>
  [
    `<h2>${title}</h2>`,
    `<p>Ao enviar o pedido de ${request}, declaro que:</p>`,
    '<ul><li>as informações e os documentos enviados são verdadeiros;</li><li>os dependentes incluídos estão cientes do pedido;</li><li>sei que informações falsas levam ao cancelamento da credencial.</li></ul>',
    '<p>O Tolv pode pedir os documentos originais a qualquer momento.</p>',
  ].join('');

/**
 * Wraps a body into a whole document with its own styles, where the other builders here give bare
 * fragments. The title goes only into the head, so the body has to bring its own `<h1>`.
 */
const page = (title: string, body: string) => `<!doctype html>
<html lang="pt-BR">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
body { font: 18px/1.5 Mulish, Muli, sans-serif; color: #222; margin: 24px auto; max-width: 640px; padding: 0 20px; }
h1 { font-size: 24px; line-height: 1.25; } h2 { font-size: 20px; margin-top: 28px; } li { margin: 8px 0; }
</style>
</head>
<body>${body}</body>
</html>`;

/**
 * A fragment like those of `order`, but exported by itself: it has no file name in `terms`.
 */
export const dentalTerm = [
  '<h2>Termo de inscrição no programa de odontologia</h2>',
  '<ul><li>A inscrição não garante o atendimento: as famílias são chamadas por ordem e por necessidade.</li><li>Quem é chamado e não agenda a avaliação até o prazo volta para a lista.</li><li>Os contatos informados são os que usamos para chamar.</li></ul>',
].join('');

/**
 * The keys are file names and must stay exactly as they are asked for. The texts are built once,
 * when the module loads. The first two differ only in the word given to `use`, so a change to
 * `privacy` reaches both.
 */
export const terms: Record<string, string> = {
  'politicas-de-privacidade-e-termo-de-uso.html': [...use('credenciados'), ...privacy].join(''),
  'politicas-de-privacidade-e-termo-de-uso-visitante.html': [...use('visitantes'), ...privacy].join(''),
  'termo-renovacao.html': order('Termo de ciência do pedido', 'credencial'),
  'termo-credenciamento.html': order('Termo de ciência do credenciamento', 'credencial'),
  'termo-prorrogacao.html': order('Termo de ciência da prorrogação', 'prorrogação da validade por 6 meses'),
  'info-exame-dermatologico.html': page(
    'Exame dermatológico',
    `<h1>Exame dermatológico</h1>
<p>O exame é obrigatório para usar as piscinas do Tolv. Ele protege você e quem divide a água com você.</p>
<h2>Como é o exame</h2>
<ul><li>O médico examina a pele, os pés e as unhas. Não dói e leva cerca de 5 minutos.</li>
<li>Vista um traje de banho opaco, que permita ver toda a pele. Há vestiário na unidade.</li>
<li>Venha sem cremes, esmalte ou maquiagem.</li></ul>
<h2>Validade</h2>
<p>O exame vale por 6 meses e aparece no aplicativo, junto com os dos seus dependentes.</p>
<h2>Crianças e adolescentes</h2>
<p>Até 15 anos, é preciso estar com pai, mãe ou responsável legal.</p>`,
  ),
};
