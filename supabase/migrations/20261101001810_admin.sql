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
