/*
 * Checks the rules behind the certificate cards without drawing them: how several rows fold into
 * one state for each type, how the cards are ordered and put away, and why a picked file is turned
 * down.
 */
import { MAX_CERT_BYTES } from '@/rules/certificates/ficheiros';
import { CERT_TYPES, type CertStatus, type CertType } from '@/rules/certificates/selos';
import { type Certification, dobrarCertificados, ordenarCartoes, problemaDoFicheiro } from './certificados';

/**
 * The path repeats the status, so certPaths shows which row won the card.
 */
const row = (type: CertType, status: CertStatus): Certification => ({
  type,
  status,
  document_path: status,
  rejection_reason: 'nome',
  rejection_note: null,
});

test('a newer document under review takes the card, and the type stays verified', () => {
  const rows = [
    row('dgert', 'rejected'),
    row('dgert', 'pending'),
    row('dgert', 'verified'),
    row('formacao', 'duplicado'),
  ];
  // The pending row takes the card from the rejected one before it and clears its refusal. The
  // verified row after it only sets verificados, and the duplicado row leaves no trace.
  expect(dobrarCertificados(rows)).toEqual({
    certs: { dgert: 'pending' },
    certPaths: { dgert: 'pending' },
    verificados: { dgert: true },
    recusas: {},
  });
});

// A rejected document alone puts nothing away, so all five types stay in view. In the last case
// the order is verified, pending, rejected, and the two untried types are put away.
test.each([
  [[], CERT_TYPES, []],
  [[row('dgert', 'rejected')], ['dgert', 'terapeuta', 'ensino_superior', 'especializacao', 'formacao'], []],
  [
    [row('terapeuta', 'rejected'), row('dgert', 'pending'), row('formacao', 'verified')],
    ['formacao', 'dgert', 'terapeuta'],
    ['ensino_superior', 'especializacao'],
  ],
])(
  'cards go by how far they got, and the untried are put away once one counts (%#)',
  (rows, aVista, recolhidos) => {
    expect(ordenarCartoes(dobrarCertificados(rows))).toMatchObject({ aVista, recolhidos });
  },
);

// The limit itself passes and one byte more does not. A line break before the PDF mark is
// tolerated, but 1024 spaces are too many.
test.each([
  ['a.pdf', 'application/octet-stream', MAX_CERT_BYTES, '%PDF-1.7', null],
  ['a.pdf', 'application/pdf', null, '\n%PDF-1.7', null],
  ['a.pdf', 'application/pdf', MAX_CERT_BYTES + 1, '%PDF-1.7', 'size'],
  ['a.pdf', 'application/pdf', 1, `${' '.repeat(1024)}%PDF-`, 'type'],
  ['A.HEIC', 'application/pdf', 1, 'ftypheic', 'formato'],
  ['a.heic', 'image/heic', 1, 'ftypheic', 'formato'],
  ['a.jpg', 'image/jpeg', 1, 'JFIF', null],
  ['a.txt', 'text/plain', 1, 'text', 'type'],
])('%s as %s of %s bytes with %j: %s', async (name, mimeType, size, conteudo, problema) => {
  // Only the PDF cases get as far as this reader; the JPEG passes on its type and size alone.
  const ler = async () => Buffer.from(conteudo);
  expect(await problemaDoFicheiro({ name, mimeType, size }, ler)).toBe(problema);
});
