const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => entities[sign] ?? sign);

interface Page {
  title: string;
  language: string;
  /** Of the brand. Pages that every brand shows have none. */
  color?: string;
  /** Ready HTML. */
  content: string;
}

/** The common frame of all web pages served here. */
export const page = ({ title, language, color = 'currentColor', content }: Page) => `<!doctype html>
<html lang="${language}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  :root { --brand: ${color}; color: #24292f; font: 16px/1.6 system-ui, -apple-system, "Segoe UI", Roboto, sans-serif; }
  body { margin: 0 auto; max-width: 40rem; padding: 1.5rem 1.25rem 4rem; overflow-wrap: anywhere; }
  h1 { font-size: 1.7rem; line-height: 1.2; margin: .5rem 0 1.25rem; letter-spacing: -.01em; }
  h1::after { content: ""; display: block; width: 3rem; height: 4px; border-radius: 2px; margin-top: .8rem; background: var(--brand); }
  h2 { font-size: 1.1rem; margin: 2rem 0 .3rem; }
  p, ul { margin: .4rem 0 .9rem; } ul { padding-left: 1.2rem; }
  a { color: var(--brand); font-weight: 600; }
  details { border-bottom: 1px solid #e5e7eb; padding: .9rem 0; }
  summary { font-weight: 600; cursor: pointer; }
  pre { background: #f6f7f9; border-radius: 8px; padding: .8rem; font-size: .8rem; white-space: pre-wrap; }
  time, .quiet { color: #6b7280; font-size: .9rem; }
  .card { background: #f6f7f9; border-radius: 14px; padding: 1rem 1.2rem; margin: 1rem 0; }
</style>
<h1>${escapeHtml(title)}</h1>
${content}
</html>
`;
