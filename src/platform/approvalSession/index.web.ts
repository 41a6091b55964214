import { requireWebAddress } from './requireWebAddress';
import type { OpenApprovalSession } from './types';

/** In milliseconds. A window doesn't tell when it is closed. */
const lookPeriod = 300;

/** A page of our own, which tells this one by which address the payer came back: browsers don't know the app's scheme. */
const returnPage = '/approval-return.html';

const openWindow = (address: string) => window.open(address, 'approval', 'popup,width=480,height=720');

/** Browsers refuse a window that no press has asked for. */
function askForPress(buttonTitle: string, address: string): Promise<Window | null> {
  return new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    const button = document.createElement('button');
    button.textContent = buttonTitle;
    Object.assign(button.style, { font: 'inherit', fontSize: '18px', padding: '16px 32px' });
    button.addEventListener('click', () => {
      resolve(openWindow(address));
      dialog.close();
    });
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(null);
    });
    dialog.append(button);
    document.body.append(dialog);
    dialog.showModal();
  });
}

export const openApprovalSession: OpenApprovalSession = async ({ address, returnLink, buttonTitle }) => {
  const url = new URL(requireWebAddress(address));
  url.searchParams.set('returnPage', `${location.origin}${returnPage}`);
  const popup = openWindow(url.href) ?? (await askForPress(buttonTitle, url.href));
  if (!popup) return null;
  return new Promise((resolve) => {
    const end = (answer: string | null) => {
      window.removeEventListener('message', listen);
      clearInterval(look);
      popup.close();
      resolve(answer);
    };
    const listen = ({ source, origin, data }: MessageEvent) => {
      if (source === popup && origin === location.origin && typeof data === 'string') {
        end(data === 'success' ? returnLink : data);
      }
    };
    const look = setInterval(() => popup.closed && end(null), lookPeriod);
    window.addEventListener('message', listen);
  });
};
