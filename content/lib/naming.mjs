// Which bundle holds an object, and which manifest lists the bundle: both follow from the object's path.
const RULES = [
  // folder of the object, start of the bundle's name, manifest
  [/^Master\//, 'master_', 'master'],
  [/^Card\//, 'card_', 'card'],
  [/^Sleeve\//, 'card_', 'sleeve'],
  [/^Effect\//, 'effect_', 'effect'],
  [/^Tutorial\//, 'tutorial_', 'tutorial'],
  [/^Storylang\//, 'storylang_', 'storylang'],
  [/^Story\//, 'story_', 'story'],
  [/^Uilang\//, 'uilang_', 'uilang'],
  [/^UiDownload\//, 'uidownload_', 'uidownload'],
  [/^Ui\//, 'ui_', 'ui'],
  [/^Bg\//, 'bg_', 'bg'],
  [/^PackBox\//, 'packbox_', 'packbox'],
  [/^Font\//, 'font_', 'font'],
];
export const CATEGORIES = [
  'bg', 'card', 'effect', 'master', 'story', 'ui', 'uidownload', 'tutorial', 'packbox', 'uilang', 'storylang', 'font',
  'sleeve'
];

export function bundleOf(path) {
  const rule = RULES.find(([folder]) => folder.test(path));
  if (!rule) throw new Error(`no bundle holds objects like ${path}`);
  const name = path.slice(path.lastIndexOf('/') + 1).toLowerCase().replace(/_image$/, '');  // an atlas and its texture
  // pictures and materials of one card share a bundle: 1000110100, 1000110101_M … lie in card_1000110100
  const card = /^Card\/(Field|Spell)\//.test(path) && /^(?:log_|top_)?(\d+)[01](?:_m)?$/.exec(name);
  const whole = /^(?:Bg|PackBox)\/(3DField\d+|md_gachabox_\d+)\//.exec(path);  // all that a stage or a box is made of
  const own = card ? `${card[1]}0` : whole ? whole[1].toLowerCase() : name;
  return {bundle: `${rule[1]}${own}.pakrel`, category: rule[2]};
}

const KINDS = [
  [/\.(template|material|atlas|mesh)\.json$/, null],
  [/\.sprite\.png$/, 'sprite'],
  [/\.png$/, 'texture'],
  [/\.(ttf|otf)$/i, 'font'],
  [/\.ogg$/, 'sound'],
  [/\.(txt|csv|json|xml)$/, 'text'],
];
/** {path, kind} of a source file, or nothing for a file that only goes with another. */
export function objectOf(file) {
  for (const [ending, kind] of KINDS) {
    const match = ending.exec(file);
    if (match) return {path: file.slice(0, match.index), kind: kind ?? match[1]};
  }
  return undefined;
}
