import { send } from '../http/send';

/** Loads the page again, if that is allowed. Without a connection the browser's own page would take its place. */
export async function startAnew(mayStart: () => Promise<boolean>): Promise<boolean> {
  const { failed } = await send({ method: 'GET', url: window.location.href, session: false });
  if (failed || !(await mayStart())) return false;
  window.location.reload();
  return true;
}
