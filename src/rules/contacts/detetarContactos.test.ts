/*
 * Runs whole texts through `detetarContactos` and compares the findings: texts that give one,
 * harmless look-alikes, citable sources, and the message key that follows. The last test bounds
 * the processor time that long repetitive texts may take. `HOST` plays the platform's own site
 * throughout.
 */
import { detetarContactos, motivoLegivel, type OpcoesDosContactos } from './detetarContactos';

const HOST = 'quorela.example';

function achados(text: string, options?: OpcoesDosContactos) {
  const resultado = detetarContactos(text, HOST, options);
  return resultado.limpo ? [] : resultado.achados;
}

// Each text must give its one finding and no second. 212345672 is a valid tax number: its first
// eight digits weigh 130, 130 % 11 is 9, and 11 - 9 is the last digit, 2. So 212345671 is not one,
// and even the valid number counts as a phone after 351, unannounced, or with 25 characters
// between it and "NIF", one more than the pattern spans.
test.each([
  ['liga 912345678', 'telefone'],
  ['+351 289.123-456', 'telefone'],
  ['liga ٩١٢٣٤٥٦٧٨', 'telefone'],
  ['liga ९१२ ३४५ ६७८', 'telefone'],
  ['9\u200b12\u206034\u000156\u{e0020}7\u00ad8', 'telefone'],
  ['ana＠correio．pt', 'email'],
  ['NIF: 212345671', 'telefone'],
  ['NIF: 351 212345672', 'telefone'],
  ['porta 212345672', 'telefone'],
  [`NIF${'.'.repeat(25)}212345672`, 'telefone'],
  ['NIF 212345672 ou 912345678', 'telefone'],
  ['ana+q@correio.pt', 'email'],
  ['Whats App – ana.silva', 'rede-social'],
  ['sou @ana no insta', 'rede-social'],
  ['face: ana.silva', 'rede-social'],
  ['Face - ana_s', 'rede-social'],
  ['face:joão22', 'rede-social'],
  ['facebook: ana', 'rede-social'],
  ['vê WWW.outro.pt/ana', 'link-externo'],
  [`https://${HOST}.outro.pt`, 'link-externo'],
  [`https://${HOST}x.pt`, 'link-externo'],
  [`https://${HOST}é.pt`, 'link-externo'],
  [`https://${HOST}:@outro.pt`, 'link-externo'],
  [`https://${HOST}/?ir=https://outro.pt`, 'link-externo'],
  ['Pago-te por fora', 'pagamento-fora'],
  ['combinamos fora da app', 'pagamento-fora'],
])('%j is a finding: %s', (text, achado) => {
  expect(achados(text)).toEqual([achado]);
});

test.each([
  '',
  'referência 9123456789',
  'o meu contribuinte é 212 345 672',
  'falamos no whatsapp',
  'insta: ab',
  'interface: simples',
  'Pele sensível na face: uso creme',
  'Dói-me a face: muito.',
  'massagem à face - 60min',
  'outro.pt',
  `https://www.${HOST}/m/ana`,
  `está em www.${HOST}.`,
  'pago por fora?',
  'NÃO pago por fora',
  'ele pediu, mas eu pago diretamente aqui',
  'a dor é por fora do joelho',
])('%j is clean', (text) => {
  expect(achados(text)).toEqual([]);
});

test.each([
  [`https://www.dgs.pt/normas, https://med.harvard.edu e https://blog.${HOST}`, []],
  ['https://falsodgs.pt', ['link-externo']],
  ['https://who.int.outro.pt', ['link-externo']],
  ['https://doi.org/10.1 e https://', ['link-externo']],
])('where sources may be cited, %j gives %j', (text, expected) => {
  expect(achados(text, { fontesCitaveis: true })).toEqual(expected);
});

// Payment outranks the rest; otherwise the first finding decides, and an email is recorded before
// a link.
test.each([
  ['912345678, pago por fora', 'contactos.pagamentoFora'],
  ['www.outro.pt', 'contactos.linkExterno'],
  ['www.outro.pt ana@correio.pt', 'contactos.contactoDireto'],
  ['até logo', null],
])('%j is explained by %p', (text, key) => {
  expect(motivoLegivel(detetarContactos(text, HOST))).toBe(key);
});

test.each(['a', 'a.', 'a@', '9', ' ', 'www.', 'www.-', 'http://', 'insta ', 'nif 212345672 '])(
  'a long text of %j is scanned without a freeze',
  (piece) => {
    // A quadratic scan of this much takes the processor many seconds, on a slow computer or a busy one.
    const text = `insta ${piece.repeat(200_000 / piece.length)}`;
    // Processor time in microseconds, so both scans together get three seconds.
    const start = process.cpuUsage();
    achados(text);
    achados(text, { fontesCitaveis: true });
    expect(process.cpuUsage(start).user).toBeLessThan(3_000_000);
  },
);
