/*
 * Reports the start of work on a project twice: through the analytics method that belongs to the
 * event, and as a general editor event under the event's own name. Both read the store at the
 * moment of the call, so the project has to be in it by then.
 */
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { FlowHost } from './FlowHost';

/**
 * The keys are also the names sent to `logEvent`, so rewording one changes what is reported.
 */
const startMethods = {
  'New project created': 'startEditionNewProject',
  'Opened project from cart': 'startEditionFromCart',
  'Open project from my projects': 'startEditionFromMyProjects',
} as const;

/** Tells the analytics that work on a project begins. */
export function reportStart(event: keyof typeof startMethods, store: FlowHost): void {
  const { productFamily, project, tarnwellProductId, productGroup, projectSource, services } = store;
  const productFamilyId = productFamily?.id;
  services.analytics[startMethods[event]]({
    product_family_id: productFamilyId ?? '',
    af_content_id: tarnwellProductId ?? '',
    af_content_type: productGroup ?? '',
    project_id: project?.id ?? '',
  });
  // Unlike above, missing values are passed on as they are and not as empty strings.
  const extra = { productFamilyId, tarnwellProductId, productGroup, projectSource };
  services.analytics.logEvent(AnalyticsEventType.EVENT, [AnalyticsEventTag.EDITOR], event, extra);
}
