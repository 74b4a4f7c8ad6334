/** Presses a button of a simulated hosted page, and gives the `status` that the app comes back with. */
export async function leaveHostedPage(
  url: string,
  outcome: 'finish' | 'abandon',
  answers: Record<string, string> = {},
) {
  const response = await fetch(`${url}/${outcome}`, {
    method: 'POST',
    body: new URLSearchParams(answers),
    redirect: 'manual',
  });
  const location = response.headers.get('location');
  return location && new URL(location).searchParams.get('status');
}
