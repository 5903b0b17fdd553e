/** The page that stands in for an identity provider's own: choose who you are, or leave. */
const escape = (value: string) => value.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

interface Account {
  id: string;
  title: string;
  note: string;
}

/**
 * Returns the whole page as one string. It needs no script or form: picking an account, or
 * leaving, is a plain link that link builds. An empty accounts list still gives a page, with an
 * empty list and the link to leave.
 */
export function identityPage(provider: string, accounts: Account[], queries: Record<string, string | undefined>) {
  // Cancel uses this builder too, with 'none' in place of an account id, so leaving hands the same
  // queries on as choosing does.
  const link = (account: string) => {
    // Queries without a value are dropped here, since URLSearchParams would write undefined out as
    // the word "undefined".
    const items = Object.entries(queries).filter((item): item is [string, string] => typeof item[1] === 'string');
    // For { state: 'x y' } and account 'a1' the address is choose?state=x+y&account=a1, and escape
    // then writes the & as &#38;, which the browser turns back when it reads the attribute.
    return escape(`choose?${new URLSearchParams([...items, ['account', account]])}`);
  };
  const rows = accounts.map(
    ({ id, title, note }) => `<li><a href="${link(id)}"><b>${escape(title)}</b><span>${escape(note)}</span></a></li>`,
  );
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Sign in with ${provider}</title>
<style>
  :root { color-scheme: light dark; font: 16px/1.4 system-ui, sans-serif; }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: light-dark(#f1f4f7, #15202b); }
  main { box-sizing: border-box; width: min(26rem, 100%); padding: 1.5rem; }
  h1 { font-size: 1.3rem; margin: 0; }
  p { margin: .25rem 0 1rem; opacity: .75; }
  ul { list-style: none; margin: 0 0 1rem; padding: 0; border-radius: .75rem; overflow: hidden; }
  li + li { border-top: 1px solid light-dark(#dfe5ea, #2b3947); }
  a { color: inherit; text-decoration: none; }
  li a { display: grid; padding: .75rem 1rem; background: light-dark(#fff, #1e2b38); }
  li a:hover, li a:focus-visible { background: light-dark(#e6eff7, #2a3b4c); }
  li span { font-size: .85rem; opacity: .75; }
  .leave { display: inline-block; padding: .75rem 1rem; text-decoration: underline; }
</style>
</head>
<body>
<main>
  <h1>Sign in with ${provider}</h1>
  <p>Stand-in page of the local services. Choose an account.</p>
  <ul>
    ${rows.join('\n    ')}
  </ul>
  <a class="leave" href="${link('none')}">Cancel</a>
</main>
</body>
</html>`;
}
