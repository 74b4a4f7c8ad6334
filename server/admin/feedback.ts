import { z } from 'zod';
import {
  type AdminFeedbackItem,
  type AdminFeedbackPostRequest,
  type AdminFeedbackReply,
  FEEDBACK_STATUSES,
  type Totais,
} from '@/admin/feedback/replies';
import { get, post, refuse } from '../kit/route';

const PATH = '/api/app/admin/feedback';

/** Of the open reports and of the handled ones, so that neither crowds out the other. */
const NEWEST = 50;

const Request = z.toZod<AdminFeedbackPostRequest>()(
  z.object({ id: z.uuid(), status: z.enum(FEEDBACK_STATUSES) }),
);

type FeedbackRow = Omit<AdminFeedbackItem, 'screenshotUrl' | 'temPrint'> & { path: string | null };

export const feedbackRoutes = [
  get(PATH, { auth: 'admin' }, async ({ sql, files }): Promise<AdminFeedbackReply> => {
    const rows = await sql<FeedbackRow>`
      select f.id, f.kind, f.message, f.status, f.created_at, f.page, f.platform, f.app_version,
        f.screenshot_path as path, p.id as "authorId", p.role as "authorRole",
        coalesce(p.full_name, case when p.id is null then 'Visitante' else 'Sem nome' end) as author
      from (select *, row_number() over (partition by status = 'novo' order by created_at desc) as place from feedback) f
      left join profiles p on p.id = f.user_id
      where f.place <= ${NEWEST} order by f.created_at desc`;

    const items: AdminFeedbackItem[] = [];
    for (const { path, ...item } of rows) {
      items.push({
        ...item,
        temPrint: !!path,
        screenshotUrl: path && (await files.signedUrl('feedback', path)),
      });
    }
    const totais = await sql.one<Totais>`
      select count(*) filter (where status = 'novo')::integer as "porResolver",
        count(*) filter (where status = 'resolvido')::integer as resolvidos,
        count(*) filter (where status = 'visto')::integer as arquivados
      from feedback`;
    return { items, totais };
  }),

  post(PATH, { auth: 'admin', body: Request }, async ({ sql, body }) => {
    const changed =
      await sql.one`update feedback set status = ${body.status} where id = ${body.id} returning id`;
    if (!changed) refuse('nao_encontrado', 404);
  }),
];
