import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import type { MetricEdgeName } from '@/engine/constants/MetricEdgeNames';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { MetricEdge } from './MetricEdge';

/** Pins a component to the boxes of its page. Both lists are keyed by the edge's name. */
export class EdgeMetricDimensions extends AFDataObject {
  static className = 'EdgeMetricDimensions';
  static recordClasses = { horizontalEdges: MetricEdge, verticalEdges: MetricEdge };

  workspacePart: WorkspacePart = VarnelSettingsConsts.DEFAULT_METRIC_POSITIONING_SOURCE;
  horizontalEdges = new BindArray<MetricEdge>([], 'name');
  verticalEdges = new BindArray<MetricEdge>([], 'name');

  getEdgeByName(name: MetricEdgeName): MetricEdge | undefined {
    return this.horizontalEdges.getByKey(name) ?? this.verticalEdges.getByKey(name);
  }
}
