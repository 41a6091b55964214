/** Written without separators and in lower case, so that header, snake and camel spelling all match. */
const privateKeys = new Set([
  // Credentials
  'authorization',
  'password',
  'authtoken',
  'accesstoken',
  'refreshtoken',
  'idtoken',
  'identitytoken',
  'sessionid',
  'sessiondata',
  'cookie',
  'setcookie',
  'approvalurl',
  // Who the customers are, and where they and their parcels are found
  'firstname',
  'lastname',
  'fullname',
  'companyname',
  'nip',
  'email',
  'phone',
  'phonenumber',
  'birthdate',
  'address', // as a whole, with whatever fields it has
  'deliveryaddress',
  'invoicedata',
  'street',
  'housenumber',
  'postcode',
  'city',
  'query', // typed to find a pickup point
  // Where photos were taken, and what was recognised in them
  'location',
  'latitude',
  'longitude',
  'exif',
  'exiflatitude',
  'exiflongitude',
  'photoscoordinates',
  'geolocalization',
  'classification',
  // What they made: its picture, its pages, and the photos in it
  'thumb',
  'thumbnail',
  'cachedslideforthemedprints',
  'selectedphotosmap',
]);

const isPrivate = (key: string) => privateKeys.has(key.replaceAll(/[-_]/g, '').toLowerCase());

type Plain = string | number | boolean | null | undefined | Plain[] | { [key: string]: Plain };

/**
 * A plain copy for logs, reports and analytics, without the members that hold credentials or personal data, at
 * whatever depth.
 * JSON text is looked into as well. The original stays as it is: a live request may still need it.
 */
export function redactPrivateData(value: unknown): Plain {
  return copy(value, []);
}

/** `parents` are the objects around the value: one that holds itself must not be followed for ever. */
function copy(value: unknown, parents: readonly object[]): Plain {
  if (typeof value === 'string') return redactText(value);
  if (typeof value === 'bigint') return String(value);
  if (typeof value === 'function' || typeof value === 'symbol') return undefined;
  if (typeof value !== 'object' || value === null) return value as Plain;
  if (parents.includes(value)) return '[circular]';

  const around = [...parents, value];
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? null : value.toISOString();
  if (Array.isArray(value)) return value.map((item) => copy(item, around));
  if (value instanceof Error) return copyError(value, around);
  if ('toJSON' in value && typeof value.toJSON === 'function') return copy(value.toJSON(), around);
  return copyMembers(Object.entries(value), around);
}

function copyMembers(members: readonly (readonly [string, unknown])[], around: readonly object[]): Plain {
  return Object.fromEntries(
    members.filter(([key]) => !isPrivate(key)).map(([key, member]) => [key, copy(member, around)]),
  );
}

/** An error's other members may hold whole requests. */
function copyError(error: Error, around: readonly object[]): Plain {
  const { code, cause } = error as { code?: unknown; cause?: unknown };
  const members = Object.entries({ name: error.name, message: error.message, code, cause, stack: error.stack });
  return copyMembers(
    members.filter(([, member]) => member !== undefined),
    around,
  );
}

function redactText(text: string): string {
  if (!/^\s*[[{]/.test(text)) return text;
  try {
    return JSON.stringify(copy(JSON.parse(text), []));
  } catch {
    return text;
  }
}
