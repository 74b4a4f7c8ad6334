// Imported by the app, simple-icons would bring all its thousands of marks into the bundle.
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { siFacebook, siGoogleplay, siInstagram } from 'simple-icons';

const FOLDER = path.resolve(__dirname, '../src/landing/generated');

export function prepareBrandMarks() {
  const paths = { facebook: siFacebook.path, instagram: siInstagram.path, googlePlay: siGoogleplay.path };
  mkdirSync(FOLDER, { recursive: true });
  writeFileSync(path.join(FOLDER, 'brandMarks.json'), JSON.stringify(paths));
}
