import { type Href, router } from '@/platform/router';

type MakeRoom = () => Promise<boolean>;

let makeRoom: MakeRoom | undefined;
let room: Promise<boolean> | undefined;
let newest = '';

/** The editor's own screens, those that only lead back to where they were opened, and what the phone opens elsewhere. */
const leadsBack = /^(\/(editor|permissions|terms)\b|\/\/|[a-z][\w+.-]*:)/i;

/** Until the returned function is called, `ask` tells whether a screen from outside may cover what is open. */
export function guardFromAddresses(ask: MakeRoom): () => void {
  makeRoom = ask;
  return () => {
    if (makeRoom === ask) makeRoom = undefined;
  };
}

/** Of several addresses that wait for one answer, only the last may open. */
export async function mayOpenAddress(address: string): Promise<boolean> {
  if (!makeRoom || leadsBack.test(address)) return true;
  newest = address;
  room ??= makeRoom().finally(() => (room = undefined));
  return (await room) && address === newest;
}

/** Opens the screen that an address from outside names, with its list below for the way back. */
export async function openAddress(address: string): Promise<void> {
  if (await mayOpenAddress(address)) router.navigate(address as Href, { withAnchor: true });
}
