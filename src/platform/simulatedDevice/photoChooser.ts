let openDialog: (() => void) | undefined;

/** The way from the app to the browser's dialog for photos. The device panel, which loads last, brings that along. */
export const photoChooser = {
  attach(open: () => void): () => void {
    openDialog = open;
    return () => void (openDialog = undefined);
  },
  /** Only in answer to a press: browsers open no dialog by themselves. */
  open(): void {
    openDialog?.();
  },
};
