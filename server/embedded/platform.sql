-- What a hosted project has before its first migration. Local only, and safe to repeat.
do $$ begin
  if not exists (select from pg_roles where rolname = 'anon') then
    create role anon nologin;
    create role authenticated nologin;
    create role service_role nologin bypassrls;

    create schema if not exists extensions;
    grant usage on schema public, auth, storage, extensions to anon, authenticated, service_role;
    grant all on all tables in schema storage to anon, authenticated, service_role;
  end if;
end $$;

set timezone = 'UTC';
