import { TemplateComponentName } from '@/editor/kinds/TemplateComponentName';
import type { StepComponent } from '@/editor/project/StepConfiguration';
import { BlankStepStartingMonthSelector } from './BlankStepStartingMonthSelector';
import { BlankStepThemeSelector } from './BlankStepThemeSelector';

interface BlankStepComponentProps {
  component: StepComponent;
  /** Of the step. */
  headerTitle: string;
}

/** Draws a component of a step by its template. Those of the editor have nothing to show before there is a project. */
export function BlankStepComponent({ component, headerTitle }: BlankStepComponentProps) {
  if (!('templateName' in component)) return null;
  switch (component.templateName) {
    case TemplateComponentName.SELECTOR:
    case TemplateComponentName.THEME_SELECTOR:
      return <BlankStepThemeSelector templatedComponent={component} />;
    case TemplateComponentName.STARTING_MONTH_SELECTOR:
      return <BlankStepStartingMonthSelector templatedComponent={component} headerTitle={headerTitle} />;
    default:
      return null;
  }
}
