/*
 * Checks that a session text needs both parts, and that a null answer gives none.
 */
import { sessionText } from './tokenGrant';

test.each([
  [{ token_type: 'bearer', access_token: 'a B' }, 'Bearer a B'],
  [{ token_type: 'MAC', access_token: 'x' }, 'MAC x'],
  [{ token_type: 'bearer' }, undefined],
  [{ access_token: 'x' }, undefined],
  [null, undefined],
])('%j opens the session %j', (answer, session) => expect(sessionText(answer)).toBe(session));
