/**
 * Gathers src/assets/icons/*.svg into the module that the app loads. After adding an icon: `npm run icons`.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';

const folder = 'src/assets/icons';
const lines = readdirSync(folder)
  .filter((file) => file.endsWith('.svg'))
  .sort()
  .map((file) => {
    const svg = readFileSync(`${folder}/${file}`, 'utf8');
    const drawing = svg
      .replace(/^[\s\S]*?<svg[^>]*>/, '')
      .replace('</svg>', '')
      .replace(/\s*\n\s*/g, '')
      .replaceAll(' />', '/>');
    return `  '${file.replace('.svg', '')}': '${drawing}',`;
  });

writeFileSync(
  'src/assets/icons.ts',
  `/** Made from the drawings in ./icons by \`npm run icons\`. */\nexport const icons = {\n${lines.join('\n')}\n};\n`,
);
