import { BindArray } from '@/engine/base/BindArray';
import type { CompWithSlide } from '@/engine/model/document/CompWithSlide';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ComponentPolicyData } from '@/engine/model/project/ComponentPolicyData';
import { WorkspacePageUtil } from './WorkspacePageUtil';

/** What a policy question is about: a component on its slide, or a slide. */
export type PolicyConsumer = CompWithSlide | SlideData;

/** One consumer or several, which must then all pass. */
export type PolicyConsumers = PolicyConsumer | readonly PolicyConsumer[] | BindArray<PolicyConsumer>;

export interface PolicyContext {
  /** A page's rules then lock nothing. The app always runs so. */
  isAppInModeWithoutComponentPolicy: boolean;
}

export type PolicyRule = (policy: ComponentPolicyData, context: PolicyContext) => boolean;

const CONTEXT: PolicyContext = { isAppInModeWithoutComponentPolicy: true };

/** Puts rules to the policy of a slide's page format. */
export class ComponentPolicy {
  /** A consumer whose page has no policy doesn't pass. An empty list does. */
  static itPassTrue(consumer: PolicyConsumers, rule: PolicyRule, editorSegments: EditorSegments): boolean {
    if (Array.isArray(consumer) || consumer instanceof BindArray) {
      const consumers: Iterable<PolicyConsumer> = consumer;
      return Array.from(consumers).every((each) => passes(each, rule, editorSegments));
    }
    return passes(consumer as PolicyConsumer, rule, editorSegments);
  }

  static getPolicy(consumer: PolicyConsumer, editorSegments: EditorSegments): ComponentPolicyData | null {
    try {
      return ComponentPolicy.getPolicyForSlide(consumer, editorSegments);
    } catch {
      // A slide that has no page yet has no policy either.
      return null;
    }
  }

  static getPolicyForSlide(consumer: PolicyConsumer, editorSegments: EditorSegments): ComponentPolicyData | null {
    const slideId = ComponentPolicy.getSlideIdFromConsumer(consumer);
    if (!slideId) return null;
    const page = WorkspacePageUtil.getWorkspacePage(slideId, editorSegments);
    return page ? (page.componentPolicy ?? createOpenPolicy()) : null;
  }

  static getSlideIdFromConsumer(consumer: PolicyConsumer): string | undefined {
    const { slide, id } = consumer as Partial<CompWithSlide & SlideData>;
    return slide?.id ?? id;
  }
}

/** For page formats that come without any rules. */
function createOpenPolicy(): ComponentPolicyData {
  const policy = new ComponentPolicyData();
  ComponentPolicyData.__initAfterDeserialization(policy);
  return policy;
}

function passes(consumer: PolicyConsumer, rule: PolicyRule, editorSegments: EditorSegments): boolean {
  const policy = ComponentPolicy.getPolicy(consumer, editorSegments);
  return policy !== null && rule(policy, CONTEXT);
}
