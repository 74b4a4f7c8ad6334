export { AdminFeedback as default } from '@/admin/feedback/AdminFeedback';
