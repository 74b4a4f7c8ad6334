-- No SVG among the pictures: it can carry a script, and these files are opened in browsers.
with formats as (
  select array['image/jpeg', 'image/png', 'image/webp', 'image/heic', 'image/heif', 'image/gif', 'image/avif'] as pictures
)
insert into storage.buckets (id, name, public, file_size_limit, allowed_mime_types)
select id, id, is_public, mebibytes * 1024 * 1024, mime_types
from formats, lateral (values
  ('avatars', true, 5, pictures),
  ('gallery', true, 5, pictures),
  ('certificates', false, 10, array['image/jpeg', 'image/png', 'image/webp', 'application/pdf']),
  ('feedback', false, 5, pictures)
) as buckets (id, is_public, mebibytes, mime_types);

create policy own_pictures on storage.objects to authenticated
  using (bucket_id in ('avatars', 'gallery') and private.is_own_file(name));

-- A document cannot be swapped or removed while a certificate under review or verified rests on it.
create policy read_own_certificates on storage.objects for select to authenticated
  using (bucket_id = 'certificates' and private.is_own_file(name));
create policy add_own_certificates on storage.objects for insert to authenticated
  with check (bucket_id = 'certificates' and private.is_own_file(name));
create policy remove_own_certificates on storage.objects for delete to authenticated
  using (bucket_id = 'certificates' and private.is_own_file(name) and not exists (
    select from public.certifications where document_path = name and status in ('pending', 'verified')));

-- Anyone may attach a screenshot, and take it back while no report refers to it. Nobody lists or
-- downloads one, so its random name is known to its sender alone.
create function private.is_unsent_screenshot(path text) returns boolean
language sql stable security definer set search_path = public, pg_temp
return not exists (select from feedback where screenshot_path = path);

create policy attach_screenshots on storage.objects for insert to anon, authenticated
  with check (bucket_id = 'feedback');
create policy find_unsent_screenshots on storage.objects for select to anon, authenticated
  using (bucket_id = 'feedback' and private.is_unsent_screenshot(name)
    and storage.allow_any_operation(array['object.upload', 'object.delete_many']));
create policy withdraw_screenshots on storage.objects for delete to anon, authenticated
  using (bucket_id = 'feedback' and private.is_unsent_screenshot(name));
