import type { Language } from './regions';
import { shopTexts } from './texts/shopTexts';

export interface Message {
  id: number;
  type: string;
  title: string;
  createdAt: { value: string };
  description: string;
  /** The address of the page with the whole message. */
  content: string;
  cartNumber: string | null;
}

export function messagesOf(language: Language, origin: string): Message[] {
  const { code, projects, welcome } = shopTexts[language].messages;
  const message = (id: number, type: string, created: string, { title, line }: typeof code): Message => ({
    id,
    type,
    title,
    createdAt: { value: created },
    description: line,
    content: `${origin}/pages/messages/${language}/${id}`,
    cartNumber: null,
  });
  return [
    message(3, 'promotion', '2026-06-12 09:30:00', code),
    message(2, 'information', '2026-05-20 14:05:00', projects),
    message(1, 'information', '2026-05-18 10:00:00', welcome),
  ];
}
