export { CampaignScreen as default } from '@/screens/catalogue/campaign/CampaignScreen';
