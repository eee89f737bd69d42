/** Does something to the local server behind the app's back. */
export async function tellServer(path: string, body: unknown) {
  const answer = await fetch(`/local/${path}`, { method: "POST", body: JSON.stringify(body) });
  return answer.json();
}
