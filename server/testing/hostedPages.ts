/** Presses a button of a simulated hosted page, and gives the `status` that the app comes back with. */
export async function leaveHostedPage(url: string, outcome: 'finish' | 'abandon') {
  const response = await fetch(`${url}/${outcome}`, { method: 'POST', redirect: 'manual' });
  const location = response.headers.get('location');
  return location && new URL(location).searchParams.get('status');
}
