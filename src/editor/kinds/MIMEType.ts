/**
 * Names the one MIME type by which vector images are recognised.
 */
export const MIMEType = { SVG: 'image/svg+xml' } as const;
