type Operation = (...args: unknown[]) => unknown;

const membersOf = new WeakMap<object, [string, Operation][]>();

/** The operations of a class and its ancestors below `root`; a later definition replaces an earlier one. */
function members(prototype: object, root: object): [string, Operation][] {
  const known = membersOf.get(prototype);
  if (known) return known;
  const found = new Map<string, Operation>();
  for (let level = prototype; level !== root; level = Object.getPrototypeOf(level)) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(level))) {
      if (name !== 'constructor' && typeof value === 'function' && !found.has(name)) found.set(name, value);
    }
  }
  const list = [...found];
  membersOf.set(prototype, list);
  return list;
}

/** Puts a bound copy of each operation on the screen, so that it can be handed on as a callback. */
export function bindMembers(screen: object, root: object): void {
  const target = screen as Record<string, unknown>;
  for (const [name, operation] of members(Object.getPrototypeOf(screen), root)) target[name] = operation.bind(screen);
}
