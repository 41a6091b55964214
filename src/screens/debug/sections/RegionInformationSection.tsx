import { RegionConfig } from '@/services/config/RegionConfig';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { DashedBox } from '../DashedBox';
import { LoraText } from '../LoraText';

export const RegionInformationSection = () => (
  <DashedBox>
    <LoraText>Region Information</LoraText>
    <BodySmallNormal>Store: {RegionConfig.store}</BodySmallNormal>
    <BodySmallNormal>Domain: {RegionConfig.domain}</BodySmallNormal>
    <BodySmallNormal>Analytics name: {RegionConfig.analyticsName}</BodySmallNormal>
    <BodySmallNormal>Language: {RegionConfig.language}</BodySmallNormal>
    <BodySmallNormal>Postal code mask: {RegionConfig.postalCodeMask}</BodySmallNormal>
    <BodySmallNormal style={{ textAlign: 'center' }}>
      Postal code regexp: {RegionConfig.postalCodeRegexp}
    </BodySmallNormal>
  </DashedBox>
);
