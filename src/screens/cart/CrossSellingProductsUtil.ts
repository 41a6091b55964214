import type { ProjectProposition } from '@/stores/smart/ProjectProposition';

export interface PropositionSection {
  /** Of the project in the cart whose photos they show. */
  readonly projectId: string;
  readonly propositions: readonly ProjectProposition[];
}

export const CrossSellingProductsUtil = {
  /** In the order in which the projects first appear. */
  groupByConnectedProductId(propositions: readonly ProjectProposition[]): PropositionSection[] {
    const groups = new Map<string, ProjectProposition[]>();
    for (const proposition of propositions) {
      // Older ones were stored with a number.
      const projectId = String(proposition.connectedProjectId);
      groups.set(projectId, [...(groups.get(projectId) ?? []), proposition]);
    }
    return Array.from(groups, ([projectId, members]) => ({ projectId, propositions: members }));
  },
};
