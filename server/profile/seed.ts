import { daysAgo } from '../kit/dates';
import { ACCOUNTS } from '../kit/people';
import type { Seed } from '../kit/seed';
import { sampleDocument } from '../marketplace/samples/sampleDocument';

/** Gives the sample therapist documents to open, and a rejection to read. */
export const seed: Seed = {
  order: 10,
  async run({ sql, files }) {
    const { id } = ACCOUNTS.massagista;
    await sql.insert('certifications', {
      massagista_id: id,
      type: 'formacao',
      status: 'rejected',
      rejection_reason: 'ilegivel',
      rejection_note: 'A fotografia está tremida: tenta com mais luz.',
      reviewed_by: ACCOUNTS.admin.id,
      reviewed_at: daysAgo(20),
      created_at: daysAgo(21),
    });

    const documents = await sql<{ document_path: string }>`
      update certifications set document_path = massagista_id || '/' || type || '-exemplo.pdf'
      where massagista_id = ${id} and document_path is null returning document_path`;
    for (const { document_path } of documents) {
      await files.store(
        'certificates',
        document_path,
        sampleDocument('Certificado de exemplo'),
        'application/pdf',
      );
    }
  },
};
