import type { AuthSession, User } from '@supabase/supabase-js';
import { settings } from '@/core/settings';

export const MOCK_USER: User = {
  id: '00000000-0000-4000-8000-000000000001',
  email: settings.previewEmail,
  user_metadata: { full_name: settings.previewName },
  app_metadata: {},
  aud: 'authenticated',
  created_at: '2026-01-01T00:00:00.000Z',
};

export const MOCK_SESSION: AuthSession = {
  access_token: 'preview',
  refresh_token: 'preview',
  token_type: 'bearer',
  expires_in: 3600,
  expires_at: 9_999_999_999,
  user: MOCK_USER,
};
