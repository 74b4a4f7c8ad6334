import { readFileSync } from 'node:fs';
import { picture } from './svg';

const drawing = readFileSync('node_modules/flag-icons/flags/4x3/pt.svg', 'utf8');

/** The 4:3 drawing, trimmed above and below to the flag's own 3:2. */
export const portugueseFlag = picture(
  240,
  160,
  drawing.replace('<svg ', '<svg width="240" height="160" preserveAspectRatio="xMidYMid slice" '),
);
