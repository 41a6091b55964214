import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents, slides } from './walk';

type Before = {
  slides: { components: { type: string; assetId?: string }[] }[];
  globalComponents: ({ type: string } | null)[];
};

const calendarTypes = ['CalendarCompData', 'calendarYearLabelData', 'calendarMonthLabel'];

/** Cliparts that show a whole printed calendar: the drawn one below them is a leftover. */
const posterCalendarCliparts = new Set([
  '0fac80b9-a6f7-4a22-9da8-744e0e35632a',
  'fdb86cc0-2136-4e81-9a35-55b439e90be5',
  'de0ad121-6e18-49c1-bd94-0d3f9dcb0c64',
  '95b16b3c-33f9-4837-8534-d45382706604',
  'b50d4c6a-3f0e-45e1-b179-ab29121aa2b3',
  '325fdd0f-01f8-4279-9040-72ed26c06aef',
  'bbb8000f-9d29-4f40-af6d-77f1528148d1',
  'be0f4882-66ca-4fe9-9bf6-c6d62e8e4ab2',
  'cdf9deeb-86a8-482b-8777-e7db6f1ac185',
  'faaa5417-ce60-4081-8845-650f80642f9c',
  '87d28a12-528b-493b-b476-6813b2430f6b',
  '02f7be9a-5395-4fd7-a455-96ecda9c518d',
  '52a47c18-4e6c-4d4f-bad4-e098976aab97',
  '39a10c6d-d66d-4336-ae03-afa513bd1183',
  'f2b1963b-0af7-4898-a2a4-9d2bc0d67c14',
  '7c893328-25f2-4cac-96ce-1ddd3f8dc893',
  '4b24b2ad-8337-42a1-9069-a2bd28224282',
  'a8dc04b8-0bbd-4e6c-93aa-92640b2c303f',
  '052b198f-fe2b-4e80-8c42-052bd7058823',
  '9e3c23dc-5fb9-49ce-bc32-2aaeee902719',
  'fc823d88-4603-4ed1-9673-34c3dbc2c252',
  '7927ad09-bc2d-4f2c-880d-46e45287de99',
  'f90b08c2-1001-4098-9412-7d5fee6107af',
  'c3e6458c-b2c7-4790-93d7-297621499273',
]);

export class MigrationTool_43_RemoveOldCalendarsInHollowbyClipartPosterCalendars extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const family = this.productFamily as { productType?: string } | null;
    if (family?.productType !== 'calendar' || slides(presentation).length !== 1) return presentation;
    const isPoster = slideComponents(presentation).some(
      ({ type, assetId }) => type === 'clipart' && assetId !== undefined && posterCalendarCliparts.has(assetId),
    );
    if (isPoster) {
      presentation.globalComponents = presentation.globalComponents.filter(
        (component) => !component || !calendarTypes.includes(component.type),
      );
    }
    return presentation;
  }
}
