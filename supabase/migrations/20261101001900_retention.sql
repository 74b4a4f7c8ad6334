-- Erases what is kept only for a time. The row rules hide it on the dot; schedule this hourly.
create function private.erase_expired() returns void
language sql set search_path = public, pg_temp as $$
  update booking_anamnese set answers = null, purged_at = now()
  from bookings b
  where b.id = booking_id and purged_at is null and private.ends_at(b) + interval '30 days' <= private.lisbon_now();

  delete from given_answers where created_at < now() - interval '1 day';

  delete from messages m using profiles p
  where p.id = m.sender_id and p.deleted_at is not null and not private.is_evidence(m);

  update bookings b set live_location_consent = false where live_location_consent and not private.may_share_location(b);
$$;
