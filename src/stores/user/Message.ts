import { makeAutoObservable } from 'mobx';

export interface MessageJson {
  readonly id: number | string;
  readonly type: string;
  readonly title: string;
  readonly createdAt: { readonly value: string };
  readonly description?: string | null;
  /** Address of the page that holds the message. */
  readonly content: string;
  readonly cartNumber?: number | string | null;
}

/** A message from the shop. */
export class Message {
  readonly id: MessageJson['id'];
  readonly type: MessageJson['type'];
  readonly title: MessageJson['title'];
  readonly createdAt: MessageJson['createdAt'];
  readonly description: MessageJson['description'];
  readonly content: MessageJson['content'];
  readonly cartNumber: MessageJson['cartNumber'];

  constructor(
    json: MessageJson,
    public isRead: boolean,
    private readonly saveAsRead: () => void,
  ) {
    this.id = json.id;
    this.type = json.type;
    this.title = json.title;
    this.createdAt = json.createdAt;
    this.description = json.description;
    this.content = json.content;
    this.cartNumber = json.cartNumber;
    makeAutoObservable<this, 'saveAsRead'>(this, { saveAsRead: false }, { autoBind: true });
  }

  markAsRead(): void {
    if (this.isRead) return;
    this.isRead = true;
    this.saveAsRead();
  }
}
