import type { AskTester } from './types';

const dialogStyle =
  'border:0;border-radius:12px;padding:24px;max-width:320px;font:16px system-ui,sans-serif;text-align:center';
const buttonStyle =
  'display:block;width:100%;margin-top:12px;padding:12px;border:1px solid #bbb;border-radius:8px;background:#fff;font:inherit';

export const askTester: AskTester = (title, answers) =>
  new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    dialog.style.cssText = dialogStyle;
    dialog.append(`${title}: this build has no connection to the real service. What should it answer?`);
    for (const answer of Object.keys(answers) as (keyof typeof answers)[]) {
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
