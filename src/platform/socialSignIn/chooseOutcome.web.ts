import { type Outcome, outcomes } from './outcomes';

const dialogStyle =
  'border:0;border-radius:12px;padding:24px;max-width:320px;font:16px system-ui,sans-serif;text-align:center';
const buttonStyle =
  'display:block;width:100%;margin-top:12px;padding:12px;border:1px solid #bbb;border-radius:8px;background:#fff;font:inherit';

export const chooseOutcome = (service: string): Promise<Outcome> =>
  new Promise((resolve) => {
    const dialog = document.createElement('dialog');
    dialog.style.cssText = dialogStyle;
    dialog.append(`${service} sign-in: this build has no connection to the real service. What should it answer?`);
    for (const { outcome, label } of outcomes) {
      const button = document.createElement('button');
      button.style.cssText = buttonStyle;
      button.textContent = label;
      button.addEventListener('click', () => dialog.close(outcome));
      dialog.append(button);
    }
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(outcomes.find(({ outcome }) => outcome === dialog.returnValue)?.outcome ?? 'cancel');
    });
    document.body.append(dialog);
    dialog.showModal();
  });
