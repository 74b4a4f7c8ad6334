-- The days on which a therapist marked their presence.
create table checkins_diarios (
  massagista_id uuid not null references profiles on delete cascade,
  dia date not null,
  created_at timestamptz not null default now(),
  primary key (massagista_id, dia)
);

alter table checkins_diarios enable row level security;
grant select on checkins_diarios to authenticated;
create policy own on checkins_diarios for select to authenticated using (massagista_id = (select private.me()));

-- The safety check-in and check-out of a session. The app never reads the positions.
create table booking_checkins (
  booking_id uuid not null references bookings on delete cascade,
  user_id uuid not null references profiles on delete cascade,
  kind text not null check (kind in ('in', 'out')),
  lat double precision check (lat between -90 and 90),
  lng double precision check (lng between -180 and 180),
  accuracy double precision,
  created_at timestamptz not null default now(),
  primary key (booking_id, user_id, kind)
);
create index on booking_checkins (user_id);
alter table booking_checkins enable row level security;
