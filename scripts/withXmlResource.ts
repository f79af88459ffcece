import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

/** Android's manifest can name it as `@xml/<name>`. */
const withXmlResource: ConfigPlugin<{ name: string; text: string }> = (config, { name, text }) =>
  withDangerousMod(config, [
    'android',
    async (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      await mkdir(folder, { recursive: true });
      await writeFile(
        join(folder, `${name}.xml`),
        `<?xml version="1.0" encoding="utf-8"?>\n${text}`,
      );
      return mod;
    },
  ]);

export default withXmlResource;
