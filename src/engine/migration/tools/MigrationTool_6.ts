import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; font?: string; [key: string]: unknown };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

const labelTypes = ['varnelLabel', 'calendarMonthLabel', 'caledarYearLabelData'];

const renamedKeys = [
  ['weight', 'renderWeight'],
  ['slant', 'renderSlant'],
  ['stretch', 'renderStretch'],
] as const;

// Families whose font files carry another name.
const renderFamilies = new Map([
  ['Titillium Text', 'TitilliumText22L,TitilliumText22L Rg'],
  ['Comic Sans', 'Comic Sans MS'],
  ['Hagin Caps', 'Hagin Caps Medium'],
  ['Kingthings Petrock', 'Kingthings Petrock Light'],
  ['Press Start', 'Press Start 2P'],
  ['Spinwerad', 'spinwerad'],
  ['Trebuchet', 'Trebuchet MS'],
]);

export class MigrationTool_6_VarnelLabelRenderParameters extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...slideComponents(presentation), ...globalComponents(presentation)]) {
      if (!labelTypes.includes(component.type)) continue;
      for (const [from, to] of renamedKeys) {
        setOrRemove(component, to, component[from]);
        delete component[from];
      }
      const { font } = component;
      setOrRemove(component, 'renderFontFamily', font === undefined ? font : (renderFamilies.get(font) ?? font));
    }
    return presentation;
  }
}

function setOrRemove(component: Component, key: string, value: unknown): void {
  if (value === undefined) delete component[key];
  else component[key] = value;
}
