/** A browser lets a page open only straight after a tap, so it opens empty and is led on. */
export async function openOutside(address: Promise<string | undefined>): Promise<boolean> {
  const page = window.open('about:blank', '_blank');
  if (page) page.opener = null;
  const known = await address;
  if (known) page?.location.replace(known);
  else page?.close();
  return Boolean(page && known);
}
