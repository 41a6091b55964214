/**
 * The ways through a stored document that the migration tools share. Shipped tools rest on them,
 * so they never change what they visit.
 *
 * Each gives a list of its own: a tool may change the document's lists while it walks. Old saves
 * left empty places (null) in lists and slides without a background: these hold nothing to migrate
 * and are passed over. A missing list ends the migration, since nobody can tell what stood in it.
 */

type Slides<Slide> = { slides: Slide[] };
type Components<Component> = { components: Component[] };
type Backgrounds<Part> = { background?: { primary?: Part | null; secondary?: Part | null } | null };

export function slides<Slide>(presentation: Slides<Slide>): Slide[] {
  return records(presentation.slides, 'slides');
}

export function slideComponents<Component>(presentation: Slides<Components<Component>>): Component[] {
  const found: Component[] = [];
  for (const slide of slides(presentation)) addRecords(slide.components, 'components', found);
  return found;
}

export function globalComponents<Component>(presentation: { globalComponents: Component[] }): Component[] {
  return records(presentation.globalComponents, 'globalComponents');
}

export function layoutComponents<Component>(layout: Components<Component>): Component[] {
  return records(layout.components, 'components');
}

/** The primary and then the secondary background of each slide. */
export function backgroundParts<Part extends object>(presentation: Slides<Backgrounds<Part>>): Part[] {
  return slides(presentation).flatMap(({ background }) =>
    [background?.primary, background?.secondary].filter((part) => isRecord(part)),
  );
}

/** The record for all that belongs to no slide. Every document has it from version 1 on. */
export function additionalFields<Fields extends object>(presentation: { additionalFields: Fields }): Fields {
  const fields = presentation.additionalFields;
  if (!isRecord(fields)) throw new Error('The stored document has no record "additionalFields"');
  return fields;
}

/** The user's calendar events. Some documents hold no list of them. */
export function userCelebrations<Celebration>(presentation: {
  additionalFields: { userCelebrations?: Celebration[] | null };
}): Celebration[] {
  return records(additionalFields(presentation).userCelebrations ?? [], 'userCelebrations');
}

/** Calendars with a layout of the given kind. They are looked for among the global components only. */
export function globalCalendars<Layout extends { type: string }, Calendar extends { layout?: Layout | null }>(
  presentation: { globalComponents: (Calendar & { __type?: string })[] },
  layoutType: Layout['type'],
): (Calendar & { layout: Layout })[] {
  return globalComponents(presentation).filter(
    (component): component is Calendar & { layout: Layout } =>
      component.__type === 'CalendarCompData' && component.layout?.type === layoutType,
  );
}

/** The pages of a project's workspace, none when there is no workspace. */
export function workspacePages<Page>(workspace: { pages?: Page[] } | null | undefined): Page[] {
  return workspace?.pages ? records(workspace.pages, 'pages') : [];
}

/** The first page of a project's workspace, when it has any. */
export function firstPage<Page>(workspace: { pages?: Page[] } | null | undefined): Page | undefined {
  return workspacePages(workspace)[0];
}

function records<Item>(list: Item[], key: string): Item[] {
  const found: Item[] = [];
  addRecords(list, key, found);
  return found;
}

function addRecords<Item>(list: Item[], key: string, found: Item[]): void {
  checkList(list, key);
  list.forEach((item) => {
    if (isRecord(item)) found.push(item);
  });
}

function isRecord<Item>(item: Item): item is Item & object {
  return typeof item === 'object' && item !== null;
}

// A layout may carry its components as a list of the engine, which has forEach but is no array.
function checkList(list: unknown[], key: string): void {
  if (typeof list?.forEach !== 'function') throw new Error(`The stored document has no list "${key}"`);
}
