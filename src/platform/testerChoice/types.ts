/**
 * Asks the tester what a vendor that is not linked in should answer. `answers` holds the button of each answer; null
 * comes when the question is closed without one.
 */
export type AskTester = <Answer extends string>(
  title: string,
  answers: Readonly<Record<Answer, string>>,
) => Promise<Answer | null>;

/** What such a vendor would say to the person. Ends once they have read it. */
export type ShowVendorMessage = (message: string) => Promise<void>;
