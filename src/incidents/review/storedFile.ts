/** The name under which a record keeps a stored file: stem, key, extension, and that the app sent it. */
export function storedFileName(name: string, key: string): string {
  const dot = name.lastIndexOf('.');
  return `${name.slice(0, Math.max(0, dot))}|${key}|.${name.slice(dot + 1)}|ash`;
}
