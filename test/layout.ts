import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { type Font, parse } from 'opentype.js';
import { Dimensions, Platform, StyleSheet } from 'react-native';
import type { TestInstance } from 'test-renderer';
import { loadYoga, type Node, type Yoga } from 'yoga-layout/load';

type Style = Record<string, unknown>;
type Frame = { x: number; y: number; width: number; height: number };

const PHONE = { width: 390, height: 844 };

/** The layout engine's numbers for the sides of a box. */
const SIDES: Partial<Record<string, number>> = {
  Left: 0,
  Top: 1,
  Right: 2,
  Bottom: 3,
  Start: 4,
  End: 5,
  Horizontal: 6,
  Vertical: 7,
  '': 8,
  BlockStart: 1,
  BlockEnd: 3,
  InlineStart: 4,
  InlineEnd: 5,
  Inline: 6,
  Block: 7,
};
const GAPS = ['columnGap', 'rowGap', 'gap'];
/** The styles that take a word, and what the engine's names for these words start with. */
const WORDS: Partial<Record<string, string>> = {
  alignContent: 'ALIGN',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  direction: 'DIRECTION',
  display: 'DISPLAY',
  flexDirection: 'FLEX_DIRECTION',
  flexWrap: 'WRAP',
  justifyContent: 'JUSTIFY',
  overflow: 'OVERFLOW',
  position: 'POSITION_TYPE',
};
/** What a system's own views bring, and the stand-ins for them do not. */
const OWN_STYLES: Partial<Record<string, Style>> = {
  Modal: { position: 'absolute', inset: 0 },
  RCTRefreshControl: { display: 'none' },
  RCTScrollView: { flexGrow: 1, flexShrink: 1, overflow: 'scroll' },
  RNCSlider: { minHeight: 40 },
};

const PLAIN = { scopedTheme: null, rtl: null, variables: null };
const { UniwindStore } = jest.requireActual('../node_modules/uniwind/src/core/native');

let yoga: Yoga;

/** Makes the device a phone, and gives Uniwind the app's classes as Metro compiles them for it. */
export async function preparePhone() {
  yoga = await loadYoga();
  Dimensions.set({ window: { ...Dimensions.get('window'), ...PHONE } });
  const compiler = [require.resolve('./compileStyles.cjs'), Platform.OS];
  const { stdout } = await promisify(execFile)(process.execPath, compiler, { maxBuffer: 1e7 });
  new Function('__d', stdout)((module: (...parts: unknown[]) => void) =>
    module(globalThis, () => require('uniwind'), null, null, {}, {}, []),
  );
}

function styleOf(className: unknown, style: object): Style {
  const { styles } = UniwindStore.getStyles(className, {}, undefined, PLAIN);
  return { ...styles, ...StyleSheet.flatten(style) };
}

const fonts = new Map<unknown, Font>();

function fontOf(family: unknown): Font {
  const [, name = 'Inter', face = '400Regular'] = /^(\w+?)_(\w+)$/.exec(String(family)) ?? [];
  const file = require.resolve(`@expo-google-fonts/${name.toLowerCase()}/${face}/${name}_${face}.ttf`);
  const font = fonts.get(family) ?? parse(new Uint8Array(readFileSync(file)).buffer);
  fonts.set(family, font);
  return font;
}

/** Broken at its blanks, and as wide as the app's fonts make it. */
function measureText(text: string, style: Style, maxLines: number | undefined, room: number) {
  const font = fontOf(style.fontFamily);
  const size = Number(style.fontSize ?? 14);
  const lines = [0];
  for (const word of text.split(/(?<=\s)/)) {
    const units = [...word].reduce((sum, sign) => sum + (font.charToGlyph(sign).advanceWidth ?? 0), 0);
    const width = (units * size) / font.unitsPerEm;
    const line = lines.at(-1) ?? 0;
    if (line > 0 && line + width > room) lines.push(width);
    else lines[lines.length - 1] = line + width;
  }
  const height = Math.min(lines.length, maxLines || lines.length) * Number(style.lineHeight ?? size * 1.2);
  return { width: Math.min(Math.max(...lines), room), height };
}

const textOf = (node: TestInstance | string): string =>
  typeof node === 'string' ? node : node.children.map(textOf).join('');

/** Lays out what is mounted as a phone does, with React Native's own layout engine. */
export function layOut(container: TestInstance): Map<TestInstance, Frame> {
  const config = yoga.Config.create();
  config.setErrata(yoga.ERRATA_ALL);
  config.setPointScaleFactor(3);
  const boxes = new Map<TestInstance, Node>();

  function styledBox(style: Style): Node {
    const box = yoga.Node.create(config);
    const setters = box as unknown as Partial<Record<string, (...values: unknown[]) => void>>;
    const set = (property: string, ...values: unknown[]) => setters[`set${property}`]?.(...values);
    for (const [name, value] of Object.entries(style)) {
      if (value == null) continue;
      const title = name.charAt(0).toUpperCase() + name.slice(1);
      const [, part, side = ''] = /^(margin|padding|inset|border(?=.*Width))(.*?)(Width)?$/.exec(name) ?? [];
      if (part === 'inset') set('Position', SIDES[side], value);
      else if (part) set(part.charAt(0).toUpperCase() + part.slice(1), SIDES[side], value);
      else if (title in SIDES) set('Position', SIDES[title], value);
      else if (GAPS.includes(name)) set('Gap', GAPS.indexOf(name), value);
      else if (name in WORDS) {
        const word = `${WORDS[name]}_${String(value).replace('-', '_').toUpperCase()}`;
        set(name === 'position' ? 'PositionType' : title, Reflect.get(yoga, word));
      } else set(title, value);
    }
    return box;
  }

  function build(node: TestInstance, given: Style = {}): Node {
    const { type, props } = node;
    const way: Style = props.horizontal ? { flexDirection: 'row' } : {};
    const style = { ...given, ...way, ...OWN_STYLES[type], ...styleOf(props.className, props.style) };
    const box = styledBox(style);
    boxes.set(node, box);
    if (type === 'Text' || type === 'TextInput') {
      const text = textOf(node) || props.value || props.placeholder || '';
      box.setMeasureFunc((width, mode) =>
        measureText(text, style, props.numberOfLines, mode === yoga.MEASURE_MODE_UNDEFINED ? 1e6 : width),
      );
      return box;
    }
    // Only a scroll view has these, and the stand-in for it leaves them out of its content.
    const content = { ...way, ...styleOf(props.contentContainerClassName, props.contentContainerStyle) };
    for (const child of node.children) {
      if (typeof child !== 'string') box.insertChild(build(child, content), box.getChildCount());
    }
    return box;
  }

  const window = styledBox(PHONE);
  for (const child of container.children) {
    if (typeof child !== 'string') window.insertChild(build(child), window.getChildCount());
  }
  window.calculateLayout(PHONE.width, PHONE.height);
  const frames = [...boxes].map(([node, box]): [TestInstance, Frame] => {
    const { left, top, width, height } = box.getComputedLayout();
    return [node, { x: left, y: top, width, height }];
  });
  window.freeRecursive();
  config.free();
  return new Map(frames);
}

/** The pictures and controls that nobody can see or press. */
export function collapsed(container: TestInstance): string[] {
  return [...layOut(container)].flatMap(([{ type, props }, { width, height }]) => {
    const counts = props.onClick || props.onPress || /Image|SvgView|TextInput|Slider/.test(type);
    const name = props['aria-label'] ?? props.accessibilityLabel ?? '';
    return counts && Math.min(width, height) < 1 ? `${type} "${name}" is ${width} x ${height}` : [];
  });
}

/**
 * What a phone's screen reader gets wrong about a view that is read as one: Android stops at it again within a button, and
 * iOS never gets to a button within it.
 */
export function misread({ type, props, children }: TestInstance, around = ''): string[] {
  if (props['aria-hidden']) return [];
  const own = props.onClick ? 'button' : props.accessible && type === 'View' ? 'view' : '';
  const isWrong = Platform.OS === 'ios' ? own === 'button' && around : own === 'view' && around === 'button';
  const inside = children.flatMap((child) =>
    typeof child === 'string' ? [] : misread(child, own || around),
  );
  return isWrong
    ? [`${own} "${props['aria-label'] ?? props.accessibilityLabel ?? ''}" in a ${around}`, ...inside]
    : inside;
}
