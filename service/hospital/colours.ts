export type Style = { foreground: string; background: string };

const STYLES: Style[] = [
  { foreground: '#FFFFFF', background: '#1C5D99' },
  { foreground: '#FFFFFF', background: '#2E7D32' },
  { foreground: '#1D2733', background: '#F2C14E' },
  { foreground: '#FFFFFF', background: '#8E3B8A' },
  { foreground: '#1D2733', background: '#9BD1E5' },
  { foreground: '#FFFFFF', background: '#A3121F' },
  { foreground: '#1D2733', background: '#C9E4C5' },
  { foreground: '#FFFFFF', background: '#4A5568' },
];

export const styleAt = (index: number) => STYLES[index % STYLES.length] as Style;
