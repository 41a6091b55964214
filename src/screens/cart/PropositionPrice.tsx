import type { ProjectProposition } from '@/stores/smart/ProjectProposition';
import { BodySmallNormal, H3 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function PropositionPrice({ price, strikePrice }: Pick<ProjectProposition, 'price' | 'strikePrice'>) {
  const { gray } = useTheme().color;
  return (
    <>
      {strikePrice ? (
        <BodySmallNormal style={{ color: gray[400], textDecorationLine: 'line-through' }}>
          {strikePrice.formattedPrice}
        </BodySmallNormal>
      ) : null}
      <H3>{price.formattedPrice}</H3>
    </>
  );
}
