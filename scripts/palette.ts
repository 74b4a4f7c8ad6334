import { writeFileSync } from 'node:fs';
import { DARK_VARS, LIGHT_VARS } from '@/ui/theme/variables';

function variant(name: string, variables: Record<string, string>): string {
  const declarations = Object.entries(variables).map(([variable, color]) => `      ${variable}: ${color};`);
  return `    @variant ${name} {\n${declarations.join('\n')}\n    }`;
}

writeFileSync(
  'src/ui/theme/palette.css',
  `/* Written from tokens.ts by \`npm run palette\`. */
@layer theme {
  :root {
${variant('light', LIGHT_VARS)}
${variant('dark', DARK_VARS)}
  }
}
`,
);
