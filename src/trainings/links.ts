/** A material's address as the device can open it; nothing for one that would run something. */
export function openableAddress(address: string | null | undefined): string | undefined {
  const text = (address ?? '').trim();
  if (!text || /^(javascript|data):/i.test(text)) return undefined;
  return /^[a-z][a-z\d+.-]*:(?!\d{1,5}(\/|$))/i.test(text) ? text : `https://${text.replace(/^\/\//, '')}`;
}
