create table certifications (
  id uuid primary key default gen_random_uuid(),
  massagista_id uuid not null references profiles on delete cascade,
  type text not null check (type in ('terapeuta', 'ensino_superior', 'especializacao', 'dgert', 'formacao')),
  status text not null default 'pending' check (status in ('pending', 'verified', 'rejected', 'duplicado')),
  document_path text unique,
  rejection_reason text check (rejection_reason in ('ilegivel', 'nome', 'nao_massagem', 'outro')),
  rejection_note text,
  course_name text,
  issuer text,
  hours integer check (hours between 1 and 5000),
  completed_on date,
  reviewed_by uuid references profiles,
  reviewed_at timestamptz,
  created_at timestamptz not null default now()
);
create index on certifications (massagista_id);
create index on certifications (reviewed_by);

alter table certifications enable row level security;
grant select, insert (massagista_id, type, document_path), delete on certifications to authenticated;
create policy read_own on certifications for select to authenticated using (massagista_id = (select private.me()));
create policy add_own on certifications for insert to authenticated with check (
  massagista_id = (select private.me()) and private.is_own_file(document_path)
  and exists (select from profiles where id = massagista_id and role = 'massagista')
  and exists (select from storage.objects where bucket_id = 'certificates' and name = document_path));
create policy remove_unverified on certifications for delete to authenticated
  using (massagista_id = (select private.me()) and status <> 'verified');

-- One person's flood would bury everyone else's certificates.
create function private.limit_certificates() returns trigger
language plpgsql security definer set search_path = public, pg_temp as $$
begin
  -- The lock makes two requests at once count one after the other.
  perform from profiles where id = new.massagista_id for no key update;
  if (select count(*) from certifications where massagista_id = new.massagista_id and status = 'pending') > 10 then
    raise exception 'demasiados';
  end if;
  return null;
end $$;

create trigger limit_certificates after insert on certifications
for each row execute function private.limit_certificates();

-- In the order that people see, which any list of them takes from here.
create type servico as enum (
  'relaxamento', 'terapeutica', 'desportiva', 'tecidos-profundos', 'drenagem', 'pre-natal', 'pedras-quentes',
  'reflexologia', 'shiatsu', 'tailandesa', 'ayurvedica', 'quiromassagem', 'californiana', 'facial', 'pos-operatorio',
  'craniana');

create table massagista_services (
  id uuid primary key default gen_random_uuid(),
  massagista_id uuid not null references profiles on delete cascade,
  service servico not null,
  duration_min integer not null check (duration_min > 0),
  price_eur numeric(7, 2) not null check (price_eur > 0),
  unique (massagista_id, service, duration_min)
);

alter table massagista_services enable row level security;
grant select on massagista_services to authenticated;
create policy own on massagista_services for select to authenticated using (massagista_id = (select private.me()));

create table availability (
  id uuid primary key default gen_random_uuid(),
  massagista_id uuid not null references profiles on delete cascade,
  -- Monday is 0.
  weekday integer not null check (weekday between 0 and 6),
  start_time time not null,
  end_time time not null check (end_time > start_time)
);
create index on availability (massagista_id);

alter table availability enable row level security;
grant select on availability to authenticated;
create policy own on availability for select to authenticated using (massagista_id = (select private.me()));

-- The towns where a therapist works; never a home or a street.
create table massagista_lugares (
  massagista_id uuid not null references profiles on delete cascade,
  nome text not null,
  lat double precision not null check (lat between -90 and 90),
  lng double precision not null check (lng between -180 and 180),
  -- What it lies in, the widest first: "Algarve/Faro/Lagos/", or "Algarve/" for the Algarve. Null abroad.
  region text,
  primary key (massagista_id, nome)
);
alter table massagista_lugares enable row level security;

-- The levels of the reputation pass whose rewards a user has opened.
create table passe_resgates (
  utilizador_id uuid not null references profiles on delete cascade,
  papel text not null check (papel in ('cliente', 'massagista')),
  nivel integer not null check (nivel > 0),
  created_at timestamptz not null default now(),
  primary key (utilizador_id, papel, nivel)
);

alter table passe_resgates enable row level security;
grant select on passe_resgates to authenticated;
create policy own on passe_resgates for select to authenticated using (utilizador_id = (select private.me()));

create table massagista_photos (
  id uuid primary key default gen_random_uuid(),
  massagista_id uuid not null references profiles on delete cascade,
  path text not null,
  created_at timestamptz not null default now(),
  -- One that is added again after a lost reply is there already.
  unique (massagista_id, path)
);

alter table massagista_photos enable row level security;
grant select, insert (massagista_id, path), delete on massagista_photos to authenticated;
create policy own on massagista_photos to authenticated
  using (massagista_id = (select private.me()))
  with check (massagista_id = (select private.me()) and private.is_own_file(path));

create function private.limit_gallery() returns trigger
language plpgsql security definer set search_path = public, pg_temp as $$
declare
  has_larger_gallery constant boolean := exists (
    select from passe_resgates where utilizador_id = new.massagista_id and papel = 'massagista' and nivel = 17);
  room constant integer := case when has_larger_gallery then 12 else 8 end;
begin
  -- The lock makes two uploads at once count one after the other.
  perform from profiles where id = new.massagista_id for no key update;
  if (select count(*) from massagista_photos where massagista_id = new.massagista_id) > room then
    raise exception 'galeria_cheia';
  end if;
  return null;
end $$;

create trigger limit_gallery after insert on massagista_photos
for each row execute function private.limit_gallery();

create function e_massagista_verificado(p_id uuid) returns boolean
language sql stable security definer set search_path = public, pg_temp
return exists (select from profiles where id = p_id and role = 'massagista' and kyc_status = 'approved')
  and exists (select from certifications where massagista_id = p_id and status = 'verified');
grant execute on function e_massagista_verificado to anon, authenticated;

-- A therapist gets a public link on becoming verified, whichever of the two checks ends last.
create function private.publish_therapist() returns trigger
language plpgsql security definer set search_path = public, pg_temp as $$
declare
  therapist constant uuid := to_jsonb(new) ->> tg_argv[0];
  stem text;
  candidate text;
  attempt integer := 1;
begin
  -- Two checks that end at once would each miss the other, unless the second waits here for the first.
  perform from profiles where id = therapist for no key update;
  select btrim(regexp_replace(private.fold(full_name), '[^a-z0-9]+', '-', 'g'), '-') into stem
  from profiles where id = therapist and slug is null and e_massagista_verificado(id);
  if not found then
    return null;
  end if;

  stem := coalesce(nullif(stem, ''), 'massagista');
  -- Namesakes take their numbers one after the other.
  perform pg_advisory_xact_lock(hashtext(stem));
  candidate := stem;
  while exists (select from profiles where slug = candidate) loop
    attempt := attempt + 1;
    candidate := stem || '-' || attempt;
  end loop;
  update profiles set slug = candidate, verified_at = coalesce(verified_at, now()) where id = therapist;
  return null;
end $$;

create trigger publish_therapist after update of kyc_status, role on profiles
for each row execute function private.publish_therapist('id');
create trigger publish_therapist after insert or update of status on certifications
for each row execute function private.publish_therapist('massagista_id');
