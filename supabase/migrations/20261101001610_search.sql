create function pontos_no_globo()
returns table (massagista_id uuid, lat float8, lng float8, terra text)
language sql stable security definer set search_path = public, pg_temp as $$
  select l.massagista_id, l.lat, l.lng, l.nome
  from massagista_lugares l join massagistas_publicos m on m.id = l.massagista_id
  order by l.massagista_id, l.nome
$$;

-- A therapist arrives on being verified, which is when clients can first find them. Newest first.
create function estreias_no_globo(dias integer default 7)
returns table (massagista_id uuid, lat float8, lng float8, terra text)
language sql stable security definer set search_path = public, pg_temp as $$
  select ponto.*
  from pontos_no_globo() ponto join profiles p on p.id = ponto.massagista_id
  where p.verified_at > now() - make_interval(days => dias)
  order by p.verified_at desc, ponto.massagista_id, ponto.terra
$$;

-- Free means that the therapist's shortest session fits: starting at `clock` itself, or at one of
-- the half-hourly starts left in that day. `clock` is on the Lisbon clock, like `starts_at`.
create function private.agenda_at(clock timestamptz)
returns table (massagista_id uuid, dias integer, livre_agora boolean, livre_hoje boolean)
language sql stable as $$
  with sessions as materialized (
    select b.massagista_id, range_agg(tstzrange(least(b.busy_from, b.starts_at), private.ends_at(b))) as taken
    from bookings b
    where b.starts_at between clock - interval '1 day' and clock + interval '2 days' and private.is_live(b)
    group by b.massagista_id
  ), shortest as materialized (
    select massagista_id, min(duration_min) * interval '1 minute' as length
    from massagista_services group by massagista_id
  ), today as (
    select massagista_id, length, coalesce(taken, '{}') as taken,
      date_trunc('day', clock, 'UTC') + start_time::interval as opens,
      date_trunc('day', clock, 'UTC') + end_time::interval - length as last_start
    from availability join shortest using (massagista_id) left join sessions using (massagista_id)
    where weekday = extract(isodow from clock at time zone 'UTC') - 1
  ), free as materialized (
    select massagista_id, bool_or(right_now) as right_now
    from today, lateral (
      select clock between opens and last_start and not taken && tstzrange(clock, clock + length) as right_now
    ) at_once
    where last_start >= clock and (right_now or exists (
      select from generate_series(opens, last_start, '30 minutes') start
      where start >= clock and not taken && tstzrange(start, start + length)))
    group by massagista_id
  )
  select
    m.id,
    (select coalesce(bit_or(1 << weekday), 0) from availability a where a.massagista_id = m.id),
    -- A join would work `free` out anew for each of many therapists who have just been added, until the next
    -- analysis tells the planner of them.
    m.id in (select massagista_id from free where right_now),
    m.id in (select massagista_id from free)
  from massagistas_publicos m
$$;

create function agenda_no_globo()
returns table (massagista_id uuid, dias integer, livre_agora boolean, livre_hoje boolean)
language sql stable security definer set search_path = public, pg_temp as $$
  select * from private.agenda_at(private.lisbon_now())
$$;

-- Where clients look for a massage, and whether they found anyone. Who looked is not kept.
create table procuras_no_globo (
  id uuid primary key default gen_random_uuid(),
  chave text not null check (length(chave) <= 200),
  concelho text check (length(concelho) <= 200),
  servico text check (length(servico) <= 50),
  havia_gente boolean not null,
  dia date not null default current_date
);
alter table procuras_no_globo enable row level security;

create function registar_procura_no_globo(p_chave text, p_concelho text, p_servico text, p_havia_gente boolean)
returns void
language sql security definer set search_path = public, pg_temp as $$
  insert into procuras_no_globo (chave, concelho, servico, havia_gente)
  values (p_chave, p_concelho, p_servico, p_havia_gente)
$$;

grant execute on function pontos_no_globo, estreias_no_globo, agenda_no_globo to anon, authenticated;
grant execute on function registar_procura_no_globo to authenticated;

create table zonas_guardadas (
  user_id uuid not null default auth.uid() references profiles on delete cascade,
  chave text not null check (length(chave) <= 200),
  nome text not null check (length(nome) <= 200),
  lat double precision not null,
  lon double precision not null,
  created_at timestamptz not null default now(),
  primary key (user_id, chave)
);

alter table zonas_guardadas enable row level security;
grant select, insert (chave, nome, lat, lon), delete on zonas_guardadas to authenticated;
create policy own on zonas_guardadas to authenticated using (user_id = (select private.me()));
