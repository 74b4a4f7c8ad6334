import { createAccount } from '../../accounts/createAccount';
import type { Files } from '../../embedded/files';
import { daysAgo } from '../../kit/dates';
import { person } from '../../kit/people';
import type { Sql } from '../../kit/sql';
import { sampleDocument } from './sampleDocument';

/** Therapists on their way in, each stopped at another step. None is in the search. */
const APPLICANTS = [
  {
    handle: 'olga.ferraz',
    full_name: 'Olga Ferraz',
    zone: 'Lisboa',
    kyc_status: 'approved',
    certificate: { type: 'dgert' },
  },
  {
    handle: 'xavier.couto',
    full_name: 'Xavier Couto',
    zone: 'Porto',
    kyc_status: 'pending',
    certificate: { type: 'formacao' },
  },
  {
    handle: 'telma.rijo',
    full_name: 'Telma Rijo',
    zone: 'Faro',
    kyc_status: 'approved',
    certificate: { type: 'terapeuta', status: 'rejected', rejection_reason: 'ilegivel' },
  },
  { handle: 'ivo.quaresma', full_name: 'Ivo Quaresma', zone: null, kyc_status: 'not_started' },
];

export async function createApplicants(sql: Sql, files: Files) {
  for (const [index, { handle, certificate, ...profile }] of APPLICANTS.entries()) {
    const applicant = person(handle);
    await createAccount(sql, applicant, {
      ...profile,
      role: 'massagista',
      created_at: daysAgo(9 - index * 2),
    });
    if (!certificate) continue;

    const document_path = `${applicant.id}/${certificate.type}-exemplo.pdf`;
    const document = sampleDocument(`Certificado de exemplo: ${profile.full_name}`);
    await files.store('certificates', document_path, document, 'application/pdf');
    await sql.insert('certifications', {
      ...certificate,
      massagista_id: applicant.id,
      document_path,
      created_at: daysAgo(4 - index),
    });
  }
}
