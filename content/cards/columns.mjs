// The columns of the card master. Client (src/masterdata/cards/card_master.cpp) and server (server/base/cards.mjs) read
// them by their position. Most names are those of CardParameter.
export const COLUMNS = [
  // ---- what the card is
  'CardId',
  'FoilCardId', // the id of its premium version, or its own
  'CardSetId',
  'CardNameId',
  'IsFoil',
  'Path',
  'CharType',
  'Clan',
  'Tribe',
  'TribeNameId',
  'Cost',
  'Atk',
  'Life',
  'EvoAtk',
  'EvoLife',
  'ChantCount',
  'Rarity',
  // ---- what it does: "," between skills, "//" before those of the evolved form
  'Skill',
  'SkillTiming',
  'SkillCondition',
  'SkillTarget',
  'SkillOption',
  'SkillPreprocess',
  'SkillHandCardFrameEffectType',
  'SkillIcon',
  'SkillDescriptionId',
  'EvoSkillDescriptionId',
  // ---- effects when it comes into play, when it attacks, and of its skills
  'SummonEffectPath',
  'SummonSePath',
  'SummonMoveType',
  'SummonEffectType',
  'SummonTime',
  'AtkEffectPath',
  'AtkSe',
  'AtkMoveType',
  'AtkEffectEnginType',
  'AtkEffectTime',
  'SkillEffectPath',
  'SkillSe',
  'SkillMoveType',
  'SkillEffectEnginType',
  'SkillEffectTime',
  'SkillEffectTargetType',
  'EvoSkillEffectPath',
  'EvoSkillSe',
  'EvoSkillMoveType',
  'EvoSkillEffectEnginType',
  'EvoSkillEffectTime',
  // ---- ether: gained for breaking it up, and spent for creating it
  'GetRedEther',
  'UseRedEther',
  // ---- effects when it evolves or is destroyed
  'EvolEffectPath',
  'EvolSePath',
  'EvoEffectType',
  'EvolTime',
  'DestroyEffectPath',
  // ---- sounds and texts
  'PlayVoice',
  'EvoVoice',
  'AtkVoice',
  'DestroyVoice',
  'SkillVoice',
  'DescriptionId',
  'EvoDescriptionId',
  'FrameType',
  // ---- other versions of the card
  'BaseCardId', // the first version
  'NormalCardId', // the version that isn't premium
  'ResourceCardId', // whose pictures it uses, if these aren't its own
  // ---- the part of its pictures that is seen in play
  'NormalTillingX',
  'NormalTillingY',
  'NormalOffsetX',
  'NormalOffsetY',
  'EvolTillingX',
  'EvolTillingY',
  'EvolOffsetX',
  'EvolOffsetY',
  'CardVoiceId',
  'HasOverriddenDescription',
  'CardHashId',
];

/** {name: position} */
export const COLUMN = Object.fromEntries(COLUMNS.map((name, i) => [name, i]));
