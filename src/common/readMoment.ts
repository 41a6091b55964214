/** The shop puts a blank between day and time, which some phones don't read. */
export const readMoment = (text: string): Date => new Date(text.replace(' ', 'T'));
