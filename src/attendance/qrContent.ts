/**
 * A badge holds its person's id. Codes from several printers are about, so the text is read leniently: blanks before the
 * number, leading zeros, hexadecimal digits after "0x" and anything behind the number are accepted.
 */
export function residentIdOf(text: string): number | undefined {
  // A fixed base would read "0x2A" as 0.
  const id = parseInt(text);
  return Number.isNaN(id) ? undefined : id;
}
