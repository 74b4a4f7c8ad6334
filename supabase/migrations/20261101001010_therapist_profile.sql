-- An account that chose the therapist's role by mistake may go back, as long as nothing would be orphaned.
create function can_self_switch_to_client() returns boolean
language sql stable security definer set search_path = public
return exists (select from profiles where id = auth.uid() and role = 'massagista' and deleted_at is null)
  and private.role_blocker(auth.uid()) is distinct from 'atividade';
grant execute on function can_self_switch_to_client to authenticated;

create function self_switch_to_client() returns void
language plpgsql security definer set search_path = public as $$
begin
  update profiles set role = 'cliente' where id = auth.uid() and can_self_switch_to_client();
  if not found then
    raise exception 'atividade';
  end if;
end $$;
grant execute on function self_switch_to_client to authenticated;
