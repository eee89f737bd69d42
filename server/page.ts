/** A page for somebody's browser. `content` is HTML. */
export function page(title: string, content: string): string {
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title} · KIRU ZOLT</title>
<style>
  body { margin: 0 auto; padding: 12vh 24px; max-width: 34em; font: 17px/1.6 system-ui, sans-serif;
    color: #f4efe9; background: #171314; }
  .open { display: inline-block; padding: 12px 24px; border-radius: 999px; color: #171314;
    background: #ff6b6b; text-decoration: none; border: 0; font: inherit; cursor: pointer; }
</style>
<h1>${title}</h1>
${content}
</html>`;
}
