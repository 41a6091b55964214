import { SlideBox, type SlideBoxProps } from '@/screens/editor/slide/SlideBox';

interface ProjectPageUIProps extends Omit<SlideBoxProps, 'slideIndex'> {
  /** The slide's place in the presentation. Without it the slide is drawn without the product around it. */
  index?: number;
}

/** A slide and nothing else. */
export const ProjectPageUI = ({ index, ...props }: ProjectPageUIProps) => (
  <SlideBox testID="ProjectPageUI" slideIndex={index} {...props} />
);
