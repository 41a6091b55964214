import { format } from 'date-fns/format';

/** "2025-4-7 9:5:03", in the phone's own time. */
export const formatDebugTime = (time: Date | number): string => format(time, 'y-M-d H:m:ss');
