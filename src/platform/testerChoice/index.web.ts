import type { AskTester, ShowVendorMessage } from './types';

const dialogStyle =
  'border:0;border-radius:12px;padding:24px;max-width:320px;font:16px system-ui,sans-serif;text-align:center';
const buttonStyle =
  'display:block;width:100%;margin-top:12px;padding:12px;border:1px solid #bbb;border-radius:8px;background:#fff;font:inherit';

const openDialog = <Answer extends string>(
  text: string,
  answers: Readonly<Record<Answer, string>>,
): Promise<Answer | null> =>
  new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    dialog.style.cssText = dialogStyle;
    dialog.ariaLabel = text;
    dialog.append(text);
    for (const answer of Object.keys(answers) as Answer[]) {
      const button = document.createElement('button');
      button.style.cssText = buttonStyle;
      button.textContent = answers[answer];
      button.addEventListener('click', () => {
        resolve(answer);
        dialog.close();
      });
      dialog.append(button);
    }
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(null);
    });
    document.body.append(dialog);
    dialog.showModal();
  });

export const askTester: AskTester = (title, answers) =>
  openDialog(`${title}: this build has no connection to the real service. What should it answer?`, answers);

export const showVendorMessage: ShowVendorMessage = async (message) => {
  await openDialog(message, { read: 'OK' });
};
