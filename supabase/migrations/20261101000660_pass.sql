-- While the pass is closed for them, a therapist sees milestones and a client has no ladder.
alter table profiles add column passe_aberto boolean not null default true;

-- The session on which a level's commission-free reward was spent.
alter table passe_resgates add column usado_booking_id uuid unique references bookings;

-- How many people reached a public profile from outside; never who.
create table chegadas_ao_perfil (
  massagista_id uuid not null references profiles on delete cascade,
  dia date not null,
  origem text not null,
  n integer not null check (n > 0),
  primary key (massagista_id, dia, origem)
);
alter table chegadas_ao_perfil enable row level security;
