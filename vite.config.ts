import { createHash } from 'node:crypto';
import { basename } from 'node:path';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

/** `Button_root_1f3a9`: component, class, and five digits that keep equal names of two folders apart. */
function generateScopedName(className: string, file: string): string {
  const component = basename(file).replace(/\.module\.css.*$/, '');
  const digits = createHash('sha256')
    .update(`${file.split('/src/').at(-1)} ${className}`)
    .digest('hex')
    .slice(0, 5);
  return `${component}_${className}_${digits}`;
}

export default defineConfig({
  plugins: [react()],
  css: { modules: { generateScopedName } },
  build: {
    outDir: 'build',
    emptyOutDir: true,
    target: 'chrome140',
    reportCompressedSize: false,
    // The files are read from the disk; `npm run bench` watches the size of the first script.
    chunkSizeWarningLimit: 4000,
  },
});
