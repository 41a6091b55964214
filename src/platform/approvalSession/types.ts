export interface ApprovalRequest {
  /** A page of the payment provider, http or https. */
  readonly address: string;
  /** The address in the app's own scheme by which the payer comes back. */
  readonly returnLink: string;
  /** For browsers that open a window only at a press. */
  readonly buttonTitle: string;
}

/** Shows a page beside the app, and answers the address by which the payer came back, or null when they closed it. */
export type OpenApprovalSession = (request: ApprovalRequest) => Promise<string | null>;
