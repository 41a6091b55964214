interface StepProps {
  /** Stands above the choices. */
  readonly title: string | undefined;
  readonly restrictAttributeOptionsToAvailableProductID: boolean;
  /** How many months are offered on either side of the usual one. */
  readonly showOnlyNearestXValues: number;
}

/** Product families are free in what they tell a step, and may tell it nothing. */
export function readStepProps(props: unknown): StepProps {
  const { title, restrictAttributeOptionsToAvailableProductID, showOnlyNearestXValues } = Object(props) as Record<
    string,
    unknown
  >;
  return {
    title: typeof title === 'string' && title ? title : undefined,
    restrictAttributeOptionsToAvailableProductID: restrictAttributeOptionsToAvailableProductID === true,
    showOnlyNearestXValues: Number(showOnlyNearestXValues) || 0,
  };
}
