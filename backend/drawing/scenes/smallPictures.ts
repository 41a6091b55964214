import { leafShadow, surface } from '../objects';
import { type Scene, scene } from './Scene';

const icon = (name: string, drawing: string): Scene => ({
  name,
  width: 96,
  height: 96,
  isCutout: true,
  html: `<svg viewBox="0 0 24 24" width="96" height="96" fill="none" stroke="#3d3a36" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${drawing}</svg>`,
});
const truck =
  '<path d="M8 6.500h7.500V16.500M15.5 9.500h3.500l2.5 3.500v3.500h-1.500M10 16.500h4.5"/><circle cx="7.75" cy="17" r="1.9"/><circle cx="17.75" cy="17" r="1.9"/>';
/** Icons, a badge, and the parcel that explains the delivery. */
export const smallPictures: Scene[] = [
  icon('icon-express', `${truck}<path d="M1.5 8h4M2.5 11h3M1.5 14h3" stroke="#c8553d"/>`),
  icon(
    'icon-standard',
    '<path d="M3.5 8L12 3.500L20.5 8V16.500L12 21L3.5 16.500ZM3.5 8L12 12.500L20.5 8M12 12.500V21M7.7 5.800L16.2 10.300V13"/>',
  ),
  icon(
    'icon-heart',
    '<path d="M12 20C5 15.5 3 12 3 8.800A4.5 4.5 0 0 1 12 7A4.5 4.5 0 0 1 21 8.800C21 12 19 15.5 12 20Z" stroke="#c8553d"/>',
  ),
  icon(
    'icon-percent',
    '<path d="M3.5 12L12 3.500H20.500V12L12 20.500Z"/><circle cx="16.5" cy="7.5" r="1.2"/><path d="M9 13.500l4-1.500M10 11v.01M12 15v.01"/>',
  ),
  icon(
    'icon-pay-phone',
    '<path d="M7 4.500a1.500 1.500 0 0 1 1.500-1.500h7a1.500 1.500 0 0 1 1.500 1.500v15a1.500 1.500 0 0 1-1.500 1.500h-7a1.500 1.500 0 0 1-1.500-1.500ZM11 5.500h2"/><path d="M10 10v.01M12 10v.01M14 10v.01M10 12.500v.01M12 12.500v.01M14 12.500v.01" stroke="#c8553d"/><path d="M10 17h4"/>',
  ),
  icon(
    'icon-pay-bank',
    '<path d="M3.500 9.500L12 4L20.500 9.500ZM3.500 20h17M5 17.500h14"/><path d="M7 12v3M12 12v3M17 12v3" stroke="#c8553d"/>',
  ),
  icon(
    'icon-pay-wallet',
    '<path d="M18.500 8V5.500a1 1 0 0 0-1-1H5.500a2 2 0 0 0-2 2V18a1.500 1.500 0 0 0 1.500 1.500H19a1.500 1.500 0 0 0 1.500-1.500V9.500A1.500 1.500 0 0 0 19 8H5.500A1.750 1.750 0 0 1 3.500 6.500"/><path d="M20.500 11.500h-4a2.250 2.250 0 0 0 0 4.500h4" stroke="#c8553d"/>',
  ),
  icon(
    'icon-pay-card',
    '<path d="M4.500 5.500h15a1.500 1.500 0 0 1 1.500 1.500v10a1.500 1.500 0 0 1-1.500 1.500h-15a1.500 1.500 0 0 1-1.500-1.500V7a1.500 1.500 0 0 1 1.500-1.500ZM6 15h4"/><path d="M3 9.500h18" stroke="#c8553d"/>',
  ),
  icon(
    'icon-pay-account',
    '<path d="M4.500 4.500h15a1.500 1.500 0 0 1 1.500 1.500v12a1.500 1.500 0 0 1-1.500 1.500h-15a1.500 1.500 0 0 1-1.500-1.500V6a1.500 1.500 0 0 1 1.500-1.500ZM3 8.500h18"/><path d="M8.500 14l2.500 2.500l4.500-4.500" stroke="#c8553d"/>',
  ),
  icon('icon-pay-later', '<circle cx="12" cy="12" r="8.500"/><path d="M12 7v5l3.500 2" stroke="#c8553d"/>'),
  {
    name: 'badge-new',
    width: 120,
    height: 120,
    isCutout: true,
    html: `<svg viewBox="0 0 40 40" width="120" height="120"><circle cx="20" cy="20" r="19" fill="#2f7d6b"/><path d="M20 9l3.2 7 7.6.8-5.7 5.1 1.6 7.500L20 25.600l-6.7 3.8 1.6-7.5-5.7-5.1 7.6-.8Z" fill="#fff"/></svg>`,
  },
  scene(
    'detail-parcel',
    surface('#d9cdbb'),
    leafShadow(-100, -70, 560, 30),
    `<div class="lying" style="position:absolute;left:230px;top:150px;width:480px;height:400px;transform:rotate(-6deg);background:#b98a58;border-radius:4px">${surface('#c39766', '0.7 0.02', 0.2)}<div style="position:absolute;left:43%;width:14%;top:0;bottom:0;background:#e9d9b8aa"></div><div class="paper" style="position:absolute;left:8%;top:12%;width:30%;height:24%;box-shadow:0 1px 2px #0003;padding:10px"><div style="height:9px;width:80%;background:#3d3a36;margin-bottom:8px"></div><div style="height:6px;width:60%;background:#b9b1a6;margin-bottom:6px"></div><div style="height:6px;width:70%;background:#b9b1a6"></div></div><svg viewBox="0 0 24 24" style="position:absolute;right:8%;bottom:10%;width:84px" fill="#c8553d"><path d="M12 20C5 15.5 3 12 3 8.800A4.5 4.5 0 0 1 12 7A4.5 4.5 0 0 1 21 8.800C21 12 19 15.5 12 20Z"/></svg></div>`,
  ),
];
