create extension if not exists btree_gist with schema extensions;

-- A project hands every new object to the API roles. Here nothing is open until it is granted.
alter default privileges in schema public revoke all on tables from anon, authenticated;
alter default privileges in schema public revoke all on sequences from anon, authenticated;
alter default privileges in schema public revoke all on functions from anon, authenticated;
alter default privileges revoke execute on functions from public;

-- For what views, row rules and triggers need. The API does not expose this schema.
create schema private;
grant usage on schema private to anon, authenticated, service_role;
alter default privileges in schema private grant execute on functions to anon, authenticated, service_role;

-- Sessions are stored as the Lisbon wall clock written as UTC; this is "now" on that clock.
create function private.lisbon_now() returns timestamptz
language sql stable
return (now() at time zone 'Europe/Lisbon') at time zone 'UTC';

-- The form in which texts are compared: no accents, lower case, single blanks.
create function private.fold(value text) returns text
language sql immutable
return lower(btrim(regexp_replace(
  regexp_replace(normalize(value, nfd), '[\u0300-\u036f]', '', 'g'), '\s+', ' ', 'g')));

-- True for a write that comes straight from the app, false for the server and for procedures.
create function private.written_by_app() returns boolean
language sql stable
return current_user in ('anon', 'authenticated');

-- A file of one's own folder, so that nobody can pass off another person's document or photo.
create function private.is_own_file(path text) returns boolean
language sql stable
return starts_with(path, auth.uid() || '/') and path !~ '\.\.|%';
