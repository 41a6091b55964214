function getParameter(url: string, name: string): string | null {
  // The gate may put it into the query or behind the "#".
  const [, value] = new RegExp(`[?&]${name}(?:=([^&#]*)|(?=[&#]|$))`).exec(url) ?? [null, null];
  if (value === null) return null;
  try {
    return decodeURIComponent((value ?? '').replaceAll('+', ' '));
  } catch {
    // What can't be read is no verdict.
    return '';
  }
}

export const PaymentUtils = {
  /** What a gate says of the payment in the address that it leads to; null when it says nothing. */
  getStatusParameterFromUri: (url: string): string | null =>
    getParameter(url, 'status') ?? getParameter(url, 'success'),
};
