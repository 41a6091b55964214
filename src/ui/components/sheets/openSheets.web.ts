import type { OpenSheets } from './openSheets';

const open = new Set<() => void>();

/** In a browser each sheet has a host of its own, which knows no others: here they make room for each other. */
export const openSheets: OpenSheets = {
  enter(dismiss, takesTheirPlace) {
    if (takesTheirPlace) for (const other of open) if (other !== dismiss) other();
    open.add(dismiss);
  },
  leave: (dismiss) => void open.delete(dismiss),
  dismissAll: () => open.forEach((dismiss) => dismiss()),
};
