import { circle, rect } from './shapes';

/** One colour, chosen where the icon is used. */
interface IconDrawing {
  /** Width and height of the grid it is drawn on. */
  readonly box: number;
  /** Path data drawn as a line with round ends. */
  readonly line?: string;
  readonly fill?: string;
  /** For marks on a coloured ground. */
  readonly isBold?: boolean;
}

/** For icons shown at up to 32 points. */
const small = (line: string, look?: Pick<IconDrawing, 'fill' | 'isBold'>): IconDrawing => ({ box: 24, line, ...look });

/** For icons shown at 40 to 70 points, with more detail. */
const big = (line: string, fill?: string): IconDrawing => ({ box: 64, line, fill });

/**
 * How thick an icon's lines are when it is shown at `size`, both in points. It grows more slowly than the icon, so that
 * small and large ones side by side look like one set.
 */
export const lineWeight = (size: number, isBold = false): number => 1.75 * (size / 24) ** 0.4 * (isBold ? 1.3 : 1);

const add = small('M12 5v14M5 12h14');
const close = small('M6 6l12 12M18 6L6 18');
const trash = small(
  'M4 7h16M9 7V5.2a1.2 1.2 0 0 1 1.2-1.2h3.6a1.2 1.2 0 0 1 1.2 1.2V7M6 7l.8 11.2a2 2 0 0 0 2 1.8h6.4a2 2 0 0 0 2-1.8L18 7M10 11v5M14 11v5',
);
const info = small(`${circle(12, 12, 9)}M12 11.2v5`, { fill: circle(12, 7.8, 1.15) });
const alert = small(`${circle(12, 12, 9)}M12 7.5v5.3`, { fill: circle(12, 16.2, 1.15) });
const cardWithoutCorner = 'M34 50H12a6 6 0 0 1-6-6V18a6 6 0 0 1 6-6h38a6 6 0 0 1 6 6v13M6 24h50M14 38h9';
const printWithoutCorner = 'M32 50H12a6 6 0 0 1-6-6V16a6 6 0 0 1 6-6h34a6 6 0 0 1 6 6v10M6.5 39l11.5-11.5L30 39.5';

export const icons = {
  // Bars, lists and buttons
  add,
  check: small('M5 12.5l4.5 4.5L19 7.5'),
  exclamation: small('M12 4.5v9.5', { fill: circle(12, 18.6, 1.5), isBold: true }),
  'check-bold': small('M4.5 12.5l5 5L19.5 7', { isBold: true }),
  close,
  remove: small('M5 12h14'),
  'more-horiz': small('', { fill: circle(5.5, 12, 1.6) + circle(12, 12, 1.6) + circle(18.5, 12, 1.6) }),
  'eye-outline': small(`M2.5 12s3.5-6.5 9.5-6.5 9.5 6.5 9.5 6.5-3.5 6.5-9.5 6.5S2.5 12 2.5 12Z${circle(12, 12, 3)}`),
  'eye-off-outline': small(
    'M4 4l16 16M9.8 5.8A9 9 0 0 1 12 5.5c6 0 9.5 6.5 9.5 6.5a16 16 0 0 1-3 3.7M6.2 7.5A16 16 0 0 0 2.5 12s3.5 6.5 9.5 6.5c1.6 0 3-.4 4.2-1.1M9.9 9.9a3 3 0 0 0 4.2 4.2',
  ),
  'error-outline': alert,
  'alert-circle-outline': alert,
  'information-circle-outline': info,
  'checkmark-circle-outline': small(`${circle(12, 12, 9)}M8 12.3l2.8 2.8L16 9.5`),
  'warning-outline': small(
    'M10.4 4.5L2.9 17.6a1.85 1.85 0 0 0 1.6 2.8h15a1.85 1.85 0 0 0 1.6-2.8L13.6 4.5a1.85 1.85 0 0 0-3.2 0ZM12 9.5v4.5',
    {
      fill: circle(12, 17, 1.1),
    },
  ),

  icon_actual_size: small('M9.5 4v5.5H4M14.5 4v5.5H20M9.5 20v-5.5H4M14.5 20v-5.5H20'),
  icon_add: add,
  icon_arrow_left: small('M19 12H5M11 6l-6 6 6 6'),
  icon_arrow_right: small('M5 12h14M13 6l6 6-6 6'),
  icon_arrow_right_long: small('M2.5 12h19M15.5 6l6 6-6 6'),
  icon_bin: trash,
  icon_cart: small(
    `M2.5 4h2.3a1 1 0 0 1 1 .8l1.9 9.6a1.7 1.7 0 0 0 1.7 1.4h7.8a1.7 1.7 0 0 0 1.6-1.3L20.5 8H6.5${circle(10, 19.5, 1)}${circle(16.7, 19.5, 1)}`,
  ),
  icon_cart_add: small(
    `M2.5 4h2.3a1 1 0 0 1 1 .8l1.9 9.6a1.7 1.7 0 0 0 1.7 1.4h7.8a1.7 1.7 0 0 0 1.6-1.3l.7-2.5M15.5 3.5v7M12 7h7${circle(10, 19.5, 1)}${circle(16.7, 19.5, 1)}`,
  ),
  icon_check: small('M5 12.5l4.5 4.5L19 7.5', { isBold: true }),
  icon_check_photo: small('M3.5 12.5l5.5 5.5L20.5 6.5', { isBold: true }),
  icon_chevron_down: small('M6 9l6 6 6-6'),
  icon_chevron_right: small('M9 6l6 6-6 6'),
  icon_close: close,
  icon_crop: small('M7 2.5V15a2 2 0 0 0 2 2h12.5M2.5 7H15a2 2 0 0 1 2 2v12.5'),
  icon_duplicate: small(
    `${rect(8.5, 8.5, 12, 12, 2)}M5 15.5a1.5 1.5 0 0 1-1.5-1.5V5.5a2 2 0 0 1 2-2H14A1.5 1.5 0 0 1 15.5 5`,
  ),
  icon_edit: small(
    'M11 4.5H6a2 2 0 0 0-2 2V18a2 2 0 0 0 2 2h11.5a2 2 0 0 0 2-2v-5M9 15l.7-3.2 8.1-8.1a1.75 1.75 0 0 1 2.5 2.5l-8.1 8.1Z',
  ),
  icon_envelope: small(`${rect(3, 5, 18, 14, 2)}M3.5 7l8.5 6 8.5-6`),
  icon_error: alert,
  icon_full_screen: small('M9.5 4H4v5.5M14.5 4H20v5.5M9.5 20H4v-5.5M14.5 20H20v-5.5'),
  icon_home: small('M3.5 11.2L12 4l8.5 7.2M5.8 9.5V18a2 2 0 0 0 2 2h8.4a2 2 0 0 0 2-2V9.5M10 20v-5.5h4V20'),
  icon_image_rotate: small(`${rect(3.5, 10, 11, 10.5, 2)}M10.5 4.5h4a5 5 0 0 1 5 5V12M16.5 9.5l3 3 3-3`),
  icon_info: info,
  icon_layout: small(`${rect(3.5, 3.5, 17, 17, 2)}M3.5 10h17M11 10v10.5`),
  icon_logout: small('M10 4H6a2 2 0 0 0-2 2v12a2 2 0 0 0 2 2h4M15.5 7.5L20 12l-4.5 4.5M20 12H9.5'),
  icon_nav_menu: small('M4 7h16M4 12h16M4 17h10'),
  icon_order_change: small(
    `${rect(3, 3.5, 7.5, 10, 1.5)}${rect(13.5, 10.5, 7.5, 10, 1.5)}M13.5 5.5h2a2 2 0 0 1 2 2M10.5 18.5h-2a2 2 0 0 1-2-2`,
  ),
  icon_pause: small('M8.5 6v12M15.5 6v12', { isBold: true }),
  icon_pencil: small('M4 20l1-4.6L16.1 4.3a2 2 0 0 1 2.8 0l.8.8a2 2 0 0 1 0 2.8L8.6 19ZM13.8 6.6l3.6 3.6'),
  icon_permission: small('M12 3.3l7.5 2.8v5.4c0 4.5-3 7.8-7.5 9.2-4.5-1.4-7.5-4.7-7.5-9.2V6.1ZM8.7 12l2.3 2.3 4.3-4.4'),
  icon_personal_data: small(`${circle(12, 8, 4)}M4.5 20.3c.6-4 3.7-6.5 7.5-6.5s6.9 2.5 7.5 6.5`),
  icon_photo_edit: small(
    `M10.5 19.5H5a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2h13a2 2 0 0 1 2 2V9M3.5 16l4.2-4.2 3.3 3.3${circle(13.8, 8.8, 1.3)}M13.5 20.8l.7-2.9 5-5a1.55 1.55 0 0 1 2.2 2.2l-5 5Z`,
  ),
  icon_photo_gallery: small(`${rect(3, 4.5, 18, 15, 2)}${circle(8.5, 9.5, 1.5)}M3.5 17.5L8 13l3.2 3.2 4.3-5 5 5.3`),
  icon_play: small('M8 5.6v12.8a.5.5 0 0 0 .76.43l10.4-6.4a.5.5 0 0 0 0-.86L8.76 5.17A.5.5 0 0 0 8 5.6Z'),
  icon_plus: add,
  icon_promo_code: small(
    'M4.5 6h15A1.5 1.5 0 0 1 21 7.5V10a2 2 0 0 0 0 4v2.5a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 16.5V14a2 2 0 0 0 0-4V7.5A1.5 1.5 0 0 1 4.5 6ZM9.3 14.7l5.4-5.4',
    { fill: circle(9.6, 9.6, 1.15) + circle(14.4, 14.4, 1.15) },
  ),
  icon_refresh: small('M19.8 4.5v4.8H15M4.2 19.5v-4.8H9M19.3 9.3A7.9 7.9 0 0 0 5 8.3M4.7 14.7a7.9 7.9 0 0 0 14.3 1'),
  icon_reset: small('M4.2 4.5v4.8H9M4.7 9.3a8 8 0 1 1-.6 4.2'),
  icon_scissors: small(`${circle(6, 6.5, 2.5)}${circle(6, 17.5, 2.5)}M8 8l12.5 9.5M8 16L20.5 6.5`),
  icon_style: small(
    'M12 3.5a8.5 8.5 0 1 0 0 17c1.3 0 2-.8 2-1.8 0-1.2-.9-1.6-.9-2.7 0-.9.7-1.6 1.7-1.6H17a3.5 3.5 0 0 0 3.5-3.5c0-4.2-3.8-7.4-8.5-7.4Z',
    { fill: circle(7.8, 11.5, 1.15) + circle(10.5, 7.8, 1.15) + circle(15, 8.2, 1.15) },
  ),
  icon_swap_photos: small('M4 8h15M15.5 4.5L19 8l-3.5 3.5M20 16H5M8.5 12.5L5 16l3.5 3.5'),
  icon_text: small('M5 7.5V5h14v2.5M12 5v14M9 19h6'),
  icon_trash: trash,
  icon_x_circled: small(`${circle(12, 12, 9)}M9 9l6 6M15 9l-6 6`),

  // Sign-in providers
  icon_apple: small('', {
    fill: 'M16.7 12.6c0-2 1.1-3.3 2.6-4.2-1-1.3-2.4-2-3.9-2-1.5 0-2.3.8-3.4.8s-2.1-.8-3.5-.8C5.9 6.4 3.8 8.7 3.8 12.2c0 4.1 2.7 8.8 5.2 8.8 1.2 0 1.8-.7 3.2-.7s1.9.7 3.1.7c1.9 0 3.7-2.8 4.5-5.2-1.9-.6-3.1-1.7-3.1-3.2ZM12 5.7c-.1-2 1.6-3.8 3.7-4 .2 2.1-1.6 4-3.7 4Z',
  }),
  icon_facebook: small('', {
    fill: 'M13.7 21.5v-8h2.9l.6-3.5h-3.5V7.9c0-1 .5-1.8 1.9-1.8h1.7V3c-.6-.1-1.5-.2-2.4-.2-2.8 0-4.6 1.7-4.6 4.7V10H7.2v3.5h3.1v8Z',
  }),

  // Full-screen messages and tutorials
  icon_autocreation_info: big(
    'M28 12H13a6 6 0 0 0-6 6v33a6 6 0 0 0 6 6h33a6 6 0 0 0 6-6V36M7.5 47l12-12 10 10 7-7 14.5 14.5M46 5c1.3 7.2 4.8 10.7 12 12-7.2 1.3-10.7 4.8-12 12-1.3-7.2-4.8-10.7-12-12 7.2-1.3 10.7-4.8 12-12Z',
  ),
  icon_big_trash: big(
    'M10 17h44M24 17v-5a4 4 0 0 1 4-4h8a4 4 0 0 1 4 4v5M15 17l2.3 33.4a6 6 0 0 0 6 5.6h17.4a6 6 0 0 0 6-5.6L49 17M27 28v17M37 28v17',
  ),
  icon_change_order: big(
    `${rect(7, 8, 20, 28, 4)}${rect(37, 28, 20, 28, 4)}M34 14h7a6 6 0 0 1 6 6v2M42.5 18.5l4.5 4.5 4.5-4.5M30 50h-7a6 6 0 0 1-6-6v-2M12.5 45.5L17 41l4.5 4.5`,
  ),
  icon_delivery_express_big: big(
    `M20 14h18a4 4 0 0 1 4 4v27M42 24h8.3a4 4 0 0 1 3.3 1.8l4.7 7a4 4 0 0 1 .7 2.2v7a3 3 0 0 1-3 3h-2.5M28 45h15M9 22h14M4 30h14M9 38h8${circle(22.5, 46, 5.5)}${circle(48, 46, 5.5)}`,
  ),
  icon_empty_cart: big(
    `M6 10h5.5a4 4 0 0 1 3.9 3.2l5 25.6a5 5 0 0 0 4.9 4H47a5 5 0 0 0 4.8-3.7L57 20H17${circle(27, 52, 3)}${circle(46, 52, 3)}`,
  ),
  icon_gallery_locked: big(
    `${printWithoutCorner}${circle(37, 21, 3.5)}${rect(37, 40, 21, 16, 4)}M42 40v-4a5.5 5.5 0 0 1 11 0v4`,
  ),
  icon_image_not_found: big(`${printWithoutCorner}${circle(34, 21, 3.5)}${circle(45, 42, 9)}M51.5 48.5L59 56`),
  icon_location_edit_big: big(
    `M34 53l-4 4C18 45.5 11 36 11 26a19 19 0 0 1 38 0c0 1.3-.1 2.5-.3 3.7${circle(30, 26, 7)}M39 57l1.5-7.2L54 36.3a4 4 0 0 1 5.7 5.7L46.2 55.5Z`,
  ),
  icon_long_press: big(
    'M24 39V17.5a4.5 4.5 0 0 1 9 0V31M33 31v-3a4.2 4.2 0 0 1 8.4 0v4M41.4 32v-1a4 4 0 0 1 8 0v4M49.4 35a3.8 3.8 0 0 1 7.6 0v8c0 9-6.5 15-15.5 15H38c-5.5 0-9-2-12-6l-9.5-11.5a4.3 4.3 0 0 1 6.7-5.3L24 36.3M18 22.7a11.9 11.9 0 1 1 21 0',
  ),
  icon_lost_connection: big(
    'M7 24.5a35.5 35.5 0 0 1 50 0M16 34a22.7 22.7 0 0 1 32 0M24.5 43a10.7 10.7 0 0 1 12.5-1.9M46 46l11 11M57 46L46 57',
    circle(32, 51.5, 3),
  ),
  icon_multiselect: big(
    `${rect(7, 7, 22, 22, 4)}${rect(35, 7, 22, 22, 4)}${rect(7, 35, 22, 22, 4)}${rect(35, 35, 22, 22, 4)}M12.5 18.5l4 4 7-8M40.5 18.5l4 4 7-8M12.5 46.5l4 4 7-8`,
  ),
  icon_no_messages: big(
    'M13 10h38a6 6 0 0 1 6 6v24a6 6 0 0 1-6 6H31L19 56V46h-6a6 6 0 0 1-6-6V16a6 6 0 0 1 6-6Z',
    circle(21, 28, 2.5) + circle(32, 28, 2.5) + circle(43, 28, 2.5),
  ),
  icon_paper_plane: big('M57 7L7 27l19.5 9.5M57 7L37 57 26.5 36.5M57 7L26.5 36.5'),
  icon_payment_cancel: big(`${cardWithoutCorner}M43 40l14 14M57 40L43 54`),
  icon_payment_success: big(`${cardWithoutCorner}M40 47l6.5 6.5L59 40.5`),
  icon_remove_account: big(`${circle(27, 20, 11)}M7 56c.5-11 9-18 20-18 3.5 0 6.8.7 9.6 2M43 43l14 14M57 43L43 57`),
  icon_update: big(`${rect(16, 5, 32, 54, 7)}M32 18v20M24 30.5l8 8 8-8M28 50h8`),
  icon_warning_big: big(
    'M27.7 11L7.4 46.3A5 5 0 0 0 11.7 54h40.6a5 5 0 0 0 4.3-7.7L36.3 11a5 5 0 0 0-8.6 0ZM32 24v14.5',
    circle(32, 46, 2.3),
  ),
} satisfies Record<string, IconDrawing>;

export type IconName = keyof typeof icons;
