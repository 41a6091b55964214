import type { STRequest } from './STRequest';

/**
 * The script that hands the request to the page. Bodies hold the customer's texts and server data, so every value goes
 * in as a JSON text, and the body as one literal: an object literal would lose a key "__proto__".
 */
export function createRequestScript({ url, method, headers, body, timeout }: STRequest): string {
  const record = [
    `url: ${literal(url)}`,
    `method: ${literal(method)}`,
    `headers: ${literal(headers)}`,
    `body: ${literal(JSON.stringify(body))}`,
    `timeout: ${literal(timeout)}`,
  ];
  return `tarnwell.standaloneWebApi.intercept({ ${record.join(', ')} });\ntrue;`;
}

/** Some web views run scripts inside a script element, and old ones take U+2028 and U+2029 for the end of a line. */
function literal(value: unknown): string {
  const json: string | undefined = JSON.stringify(value);
  return json === undefined ? 'undefined' : json.replace(/[<\u2028\u2029]/g, escapeCharacter);
}

function escapeCharacter(character: string): string {
  return `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`;
}
