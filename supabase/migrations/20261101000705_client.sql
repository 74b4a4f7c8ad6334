create table favorites (
  cliente_id uuid not null references profiles on delete cascade,
  massagista_id uuid not null references profiles on delete cascade,
  created_at timestamptz not null default now(),
  primary key (cliente_id, massagista_id)
);
create index on favorites (massagista_id);

alter table favorites enable row level security;
grant select, insert (cliente_id, massagista_id), delete on favorites to authenticated;
create policy own on favorites to authenticated using (cliente_id = (select private.me()));

-- Reminders to book again: whether a user wants them, and after how long a therapist sends them.
create table lembretes (
  user_id uuid primary key references profiles on delete cascade,
  ligado boolean not null default false,
  semanas integer check (semanas > 0)
);
alter table lembretes enable row level security;

create function private.km_between(lat1 float8, lng1 float8, lat2 float8, lng2 float8) returns float8
language sql immutable
return 2 * 6371 * asin(least(1, sqrt(
  sind((lat2 - lat1) / 2) ^ 2 + cosd(lat1) * cosd(lat2) * sind((lng2 - lng1) / 2) ^ 2)));

-- Measured to the nearest town where each therapist works. Those without a town come last.
create function massagistas_por_distancia(p_lat float8, p_lng float8)
returns table (id uuid, distancia_km float8, terra_mais_perto text)
language sql stable security definer set search_path = public, pg_temp as $$
  select m.id, round(nearest.km::numeric, 1)::float8, nearest.nome
  from massagistas_publicos m
  left join lateral (
    select nome, private.km_between(p_lat, p_lng, lat, lng) as km
    from massagista_lugares where massagista_id = m.id
    order by km limit 1
  ) nearest on true
  order by nearest.km nulls last, m.avg_rating desc nulls last, m.id
$$;
grant execute on function massagistas_por_distancia to anon, authenticated;

create function self_switch_to_massagista() returns void
language sql security definer set search_path = public, pg_temp as $$
  update profiles set role = 'massagista' where id = private.me()
$$;
grant execute on function self_switch_to_massagista to authenticated;
