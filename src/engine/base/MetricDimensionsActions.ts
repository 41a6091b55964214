/** Sets and removes a component's metric edges, on engine objects and on plain stored components alike. */
export class MetricDimensionsActions {
  static addEdgeDimensions<E>(component: { edgeDimensions?: E | null }, edgeDimensions: E): void {
    component.edgeDimensions = edgeDimensions;
  }

  static removeEdgeDimensions(component: { edgeDimensions?: unknown }): void {
    component.edgeDimensions = null;
  }

  static changeEdgeDimensionsWorkspacePart<P extends string>(
    component: { edgeDimensions?: { workspacePart: P } | null },
    workspacePart: P,
  ): void {
    if (component.edgeDimensions) component.edgeDimensions.workspacePart = workspacePart;
  }
}
