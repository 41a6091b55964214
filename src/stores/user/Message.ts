import { makeAutoObservable } from 'mobx';
import { anything, id, type Infer, object, string } from '@/common/schema';

export const MessageSchema = object({
  id,
  type: anything,
  title: string,
  createdAt: object({ value: string }).or(null),
  description: string.or(null),
  /** Address of the page that holds the message. */
  content: string,
  cartNumber: id.or(null),
});

type MessageJson = Infer<typeof MessageSchema>;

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
