type Shade = 50 | 100 | 200 | 300 | 400 | 500 | 600 | 700 | 800 | 900;
export type Palette = Readonly<Record<Shade, string>>;

const SHADES: readonly Shade[] = [50, 100, 200, 300, 400, 500, 600, 700, 800, 900];

function palette(run: string): Palette {
  const colors = run.split(' ');
  return Object.fromEntries(SHADES.map((shade, index) => [shade, `#${colors[index]}`])) as Palette;
}

/**
 * The four palettes that carry the brand. "#FF5733" and "#04d9ff" are marker colours that nothing
 * may draw with: no built-in style reads the shades that hold them.
 */
export const ThemeColors = {
  primary: palette('FFFFFF DCF3FE DCF3FE 1F7BB6 52C2FA 1F7BB6 1F7BB6 1A6A9C FF5733 002E61'),
  success: palette('FFFFFF E7F4EA FF5733 FF5733 FF5733 5CB874 4F9E64 4F9E64 FF5733 000000'),
  warning: palette('FFFFFF FFF6DA 04d9ff 04d9ff 04d9ff FFC107 E6AE07 E6AE07 04d9ff 000000'),
  danger: palette('FFFFFF F9E5E5 04d9ff D9534F 04d9ff D9534F BF4945 BF4945 04d9ff 000000'),
} as const;

const neutral = palette('FAFAFA F5F5F5 E5E5E5 D4D4D4 A3A3A3 737373 525252 404040 262626 171717');
const coolGray = palette('F9FAFB F3F4F6 E5E7EB D1D5DB 9CA3AF 6B7280 4B5563 374151 1F2937 111827');
const warmGray = palette('FAFAF9 F5F5F4 E7E5E4 D6D3D1 A8A29E 78716C 57534E 44403C 292524 1C1917');
const sky = palette('F0F9FF E0F2FE BAE6FD 7DD3FC 38BDF8 0EA5E9 0284C7 0369A1 075985 0C4A6E');

export const defaultPalettes = {
  secondary: palette('F8FAFC F1F5F9 E2E8F0 CBD5E1 94A3B8 475569 3F4C5F 334155 1E293B 0F172A'),
  muted: neutral,
  gray: coolGray,
  coolGray,
  warmGray,
  light: warmGray,
  /** Runs the other way: the lowest shade is the darkest. */
  dark: palette('18181B 27272A 3F3F46 52525B 71717A A1A1AA D4D4D8 E4E4E7 F4F4F5 FAFAFA'),
  info: sky,
  lightBlue: sky,
  blue: palette('EFF6FF DBEAFE BFDBFE 93C5FD 60A5FA 3B82F6 2563EB 1D4ED8 1E40AF 1E3A8A'),
  darkBlue: palette('E6F1FA C7DFF2 94C0E3 5E9ED1 337AB7 235F94 1C4F7D 174268 113350 0B243A'),
  green: palette('F0FDF4 DCFCE7 BBF7D0 86EFAC 4ADE80 22C55E 16A34A 15803D 166534 14532D'),
  yellow: palette('FEFCE8 FEF9C3 FEF08A FDE047 FACC15 EAB308 CA8A04 A16207 854D0E 713F12'),
  orange: palette('FFF7ED FFEDD5 FED7AA FDBA74 FB923C F97316 EA580C C2410C 9A3412 7C2D12'),
  pink: palette('FDF2F8 FCE7F3 FBCFE8 F9A8D4 F472B6 EC4899 DB2777 BE185D 9D174D 831843'),
  purple: palette('FAF5FF F3E8FF E9D5FF D8B4FE C084FC A855F7 9333EA 7E22CE 6B21A8 581C87'),
} as const;
