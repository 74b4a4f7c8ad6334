-- What the public site counts, by UTC day, origin and first page; never who.
create table visitas (
  dia date not null,
  origem text not null,
  caminho text not null,
  chegadas integer not null check (chegadas >= 0),
  paginas integer not null check (paginas >= 0),
  ao_login integer not null check (ao_login >= 0),
  primary key (dia, origem, caminho)
);
alter table visitas enable row level security;

-- The automatic reminders sent to a therapist who stopped halfway through the onboarding.
create table toques_do_registo (
  massagista_id uuid not null references profiles on delete cascade,
  created_at timestamptz not null default now(),
  primary key (massagista_id, created_at)
);
alter table toques_do_registo enable row level security;

-- Every account with its place in the onboarding. A live therapist stands at exactly one gate.
create view private.contas as
select
  p.*, cert.tem_certificado,
  case
    when p.role is distinct from 'massagista' or p.deleted_at is not null or p.deactivated_at is not null then null
    when p.kyc_status = 'expired' then 'expirado'
    when p.kyc_status <> 'approved' then 'kyc'
    when not cert.tem_certificado then 'certificado'
    when not p.stripe_onboarded then 'pagamento'
    else 'pronto'
  end as degrau
from profiles p,
lateral (
  select exists (select from certifications where massagista_id = p.id and status = 'verified') as tem_certificado
) cert;

-- What no screen does, for the owner's own hand: pauses somebody's account and calls off what was to come. A therapist who has
-- been away for longer is not paid for sessions since `since`. Answers with those before it that she has not confirmed.
create function private.deactivate(address text, since timestamptz default private.lisbon_now())
returns table (booking uuid, begins timestamp, client text)
language plpgsql set search_path = public, pg_temp as $$
declare
  person constant uuid := (select id from auth.users where email = lower(address));
begin
  if person is null then
    raise exception 'No account has the address %', address;
  end if;
  -- In the order in which a therapist who takes the request locks them.
  update flash_requests set status = 'cancelled' where cliente_id = person and status = 'open';
  update profiles set deactivated_at = coalesce(deactivated_at, now()) where id = person;

  update bookings b set status = case person when massagista_id then 'declined' else 'cancelled' end
  where person in (cliente_id, massagista_id) and payment_status = 'none' and private.is_live(b);
  -- After the others, one of which may just have been paid. What a client has begun is owed to its therapist.
  update bookings b set
    status = case person when massagista_id then 'declined' else 'cancelled' end,
    payment_status = 'refunded', refund_amount_cents = private.paid_cents(b), refunded_at = now()
  where payment_status = 'paid' and release_requested_at is null
    and (massagista_id = person and private.ends_at(b) > since
      or cliente_id = person and starts_at > private.lisbon_now());

  return query
  select b.id, b.starts_at at time zone 'UTC', u.email::text from bookings b left join auth.users u on u.id = cliente_id
  where massagista_id = person and payment_status = 'paid' and release_requested_at is null
  order by starts_at;
end $$;

-- The same for somebody who must not come back.
create function private.shut_out(address text) returns table (booking uuid, begins timestamp, client text)
language plpgsql set search_path = public, pg_temp as $$
begin
  update auth.users set banned_until = now() + interval '100 years' where email = lower(address);
  delete from auth.sessions using auth.users u where u.id = user_id and u.email = lower(address);
  return query select * from private.deactivate(address);
end $$;

-- Erases the account of somebody who cannot sign in. It refuses while a therapist is still owed money, as only she can confirm it.
create function private.erase(address text) returns void
language plpgsql set search_path = public, pg_temp as $$
begin
  perform private.deactivate(address);
  delete from auth.users where email = lower(address);
end $$;
