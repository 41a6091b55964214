import { AFDataObject } from '@/engine/base/AFDataObject';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { CalendarCelebrationType } from '@/engine/constants/CalendarCelebrationType';

/** An event that the customer put into the calendar. */
export class UserCelebrationData extends AFDataObject {
  static className = 'UserCelebrationData';

  id = ObjectUtil.generateId();
  /** 1 to 12. */
  month = 0;
  day = 0;
  year = 0;
  text = '';
  // Texts such as "#ff0000".
  decoratorColor = '';
  textColor = '';
  type: CalendarCelebrationType = CalendarCelebrationType.NONE;
  /** Comes back every year. */
  repeat = true;
}
