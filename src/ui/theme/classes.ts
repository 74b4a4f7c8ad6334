import { extendTailwindMerge } from 'tailwind-merge';

/** The type sizes that global.css adds to Tailwind's. Unlisted, they would be taken for colours. */
export const EXTRA_TEXT_SIZES = ['3xs', '2xs', 'caption', 'body', 'lead', 'title', 'headline'];

/** Joins class names, skipping falsy ones. Of two that set the same thing, the later wins. */
export const cn = extendTailwindMerge({
  extend: { theme: { text: EXTRA_TEXT_SIZES, radius: ['tile', 'panel', 'sheet'] } },
});
