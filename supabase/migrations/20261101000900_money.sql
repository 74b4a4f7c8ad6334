create table expenses (
  id uuid not null default gen_random_uuid(),
  massagista_id uuid not null references profiles on delete cascade,
  spent_on date not null,
  category text not null
    check (category in ('material', 'deslocacao', 'formacao', 'seguro', 'taxas', 'outro', 'comissao')),
  description text check (length(description) <= 200),
  amount_cents integer not null check (amount_cents > 0),
  created_at timestamptz not null default now(),
  -- The app chooses the id, so nobody may take one before another.
  primary key (massagista_id, id)
);
create index on expenses (massagista_id, spent_on);

alter table expenses enable row level security;
grant select, insert (id, massagista_id, spent_on, category, description, amount_cents), delete
  on expenses to authenticated;
create policy own on expenses for all to authenticated
  using (massagista_id = (select private.me())) with check (massagista_id = (select private.me()));

-- Client codes that a therapist tried and nobody has. A code gives away a name, so guessing is limited.
create table codigos_falhados (
  massagista_id uuid not null references profiles on delete cascade,
  created_at timestamptz not null default now()
);
create index on codigos_falhados (massagista_id, created_at);
alter table codigos_falhados enable row level security;

create function contest_ledger_penalty(p_ledger_id uuid, p_reason text) returns void
language plpgsql security definer set search_path = public, pg_temp as $$
begin
  update massagista_ledger
  set contested_at = now(), contest_reason = nullif(private.compact(left(btrim(p_reason), 500)), '')
  where id = p_ledger_id and massagista_id = private.me() and reason = 'penalizacao_recusa'
    and applied_booking_id is null and contested_at is null and resolution is null;
  if not found then
    raise exception 'nao_contestavel';
  end if;
end $$;

grant execute on function contest_ledger_penalty to authenticated;

-- What the client's card paid. The API's twin is `paidCents`.
create function private.paid_cents(b bookings) returns integer
language sql stable
return (
  select case when cents < 50 then 0 else cents end
  from (
    select greatest(100 * b.price_eur - coalesce((select amount_cents from milestone_credits where id = b.credit_id), 0), 0)
      + 100 * b.travel_fee_eur as cents
  ) charged);

-- Cancels a session whose pay an admin has taken back from the therapist's Stripe account, and gives the cents that the client is
-- owed. What that payout had settled counts for the next one.
create function private.take_back(p_booking uuid) returns integer
language plpgsql set search_path = public, pg_temp as $$
declare
  cents integer;
begin
  update bookings b set status = 'cancelled', payment_status = 'refunded', refunded_at = now(),
    refund_amount_cents = private.paid_cents(b)
  where id = p_booking and payment_status = 'released'
  returning refund_amount_cents into cents;
  if not found then
    raise exception 'This session''s pay has not been released.';
  end if;
  delete from booking_transfers where booking_id = p_booking;
  update massagista_ledger set applied_booking_id = null where applied_booking_id = p_booking;
  return cents;
end $$;
