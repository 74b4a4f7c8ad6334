// Prints the app's classes as Metro compiles them for a phone.
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

const root = join(__dirname, '..');
const { transformer, transformerPath } = require('../metro.config.js');
const file = 'src/global.css';

require(transformerPath)
  .transform(transformer, root, file, readFileSync(join(root, file)), {
    platform: process.argv[2],
    type: 'module',
    customTransformOptions: {},
  })
  .then(({ output: [module] }) => process.stdout.write(module.data.code));
