import { gunzipSync } from 'node:zlib';
import { isFromThisMachine } from '../http/loopback';
import { type Call, Refusal, Reply, Router } from '../http/Router';
import { escapeHtml, page } from '../pages/page';

interface Report {
  time: string;
  vendor: string;
  path: string;
  body: unknown;
}

const most = 1000;

/** Takes whatever the app reports to vendors and shows it, newest first, at /vendors. */
export function vendorRoutes(): Router {
  let reports: Report[] = [];
  const wanted = ({ url, request }: Call) => {
    // They hold the names and addresses of whoever uses the app. Phones in the network only send them.
    if (!isFromThisMachine(request)) throw new Refusal(403, { error: 'Reports are shown on this machine only.' });
    const vendor = url.searchParams.get('vendor');
    return vendor ? reports.filter((report) => report.vendor === vendor) : reports;
  };
  return new Router()
    .on('GET /', (call) => Reply.html(list(wanted(call))))
    .on('GET /reports.json', wanted)
    .on('POST /clear', () => (reports = []))
    .on('GET /:vendor/*', () => ({}))
    .on('ANY /:vendor/*', (call) => {
      const { vendor = '', '*': path = '' } = call.params;
      reports = [{ time: new Date().toISOString(), vendor, path, body: readReport(call) }, ...reports].slice(0, most);
      return { status: 1 };
    });
}

/** Vendors' libraries send JSON, or JSON as compressed bytes or as the base64 field "data" of a form. */
function readReport({ body, raw }: Call): unknown {
  if (body !== undefined) return body;
  try {
    const text = (raw[0] === 0x1f && raw[1] === 0x8b ? gunzipSync(raw) : raw).toString('utf8');
    const field = text.startsWith('data=') ? new URLSearchParams(text).get('data') : null;
    return JSON.parse(field ? Buffer.from(field, 'base64').toString('utf8') : text) as unknown;
  } catch {
    return raw.toString('utf8');
  }
}

function list(reports: Report[]): string {
  const rows = reports.map(
    ({ time, vendor, path, body }) =>
      `<article><h2>${escapeHtml(`${vendor} ${path}`)}</h2><p><time>${time}</time></p>` +
      `<pre>${escapeHtml(JSON.stringify(body, null, 2) ?? '')}</pre></article>`,
  );
  const content = rows.length ? rows.join('') : '<p>Nothing yet. Use the app, then load this page again.</p>';
  return page({ title: 'What the app reported', language: 'en', color: '#33415c', content });
}
