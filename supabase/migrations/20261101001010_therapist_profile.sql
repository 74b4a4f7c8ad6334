-- An account that chose the therapist's role by mistake may go back, as long as nothing would be orphaned.
create function can_self_switch_to_client() returns boolean
language sql stable security definer set search_path = public, pg_temp
return exists (select from profiles where id = private.me() and role = 'massagista')
  and private.role_blocker(private.me()) is distinct from 'atividade';
grant execute on function can_self_switch_to_client to authenticated;

create function self_switch_to_client() returns void
language plpgsql security definer set search_path = public, pg_temp as $$
begin
  perform from profiles where id = private.me() for no key update;
  update profiles set role = 'cliente' where id = private.me() and can_self_switch_to_client();
  if not found then
    raise exception 'atividade';
  end if;
end $$;
grant execute on function self_switch_to_client to authenticated;
