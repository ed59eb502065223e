// The commands of scenes, and the keys of their arguments. Commands, and the keys of those that have many, are named and
// numbered as in src/game/scenario/scene_script.h.
const COMMANDS = {
  BgmPlay: [1, {DefineId: 0, FadeInTime: 2}],
  EnvironmentSoundPlay: [5, {DefineId: 0}],
  EnvironmentSoundStop: [6, {DefineId: 0}],
  VoicePlay: [7, {Cue: 0}],
  SePlay: [8, {Cue: 0}],
  Background: [10, {DefineId: 0}],
  Character: [
    11,
    {
      DefineId: 0,
      IsActive: 1,
      PositionX: 4,
      PositionY: 5,
      SortingLayerIndex: 6,
      IsHorizontalDirectionDefault: 7,
      Skin: 9,
      Motion: 10,
    },
  ],
  Effect: [12, {Type: 0, DefineId: 1, IsActive: 2}],
  Message: [15, {Speaker: 0, TextId: 1}],
  Wait: [16, {Until: 0, Seconds: 1}],
  FadeInBlack: [17, {Seconds: 0}],
  FadeOutBlack: [18, {Seconds: 0}],
  Animation: [22, {Name: 0}],
  MoviePlay: [25, {Name: 0}],
  BackgroundShake: [27, {DefineId: 0}],
  Camera3d: [28, {IsActive: 0, PositionX: 1, PositionY: 2, PositionZ: 3, ExecutionDelayTime: 10}],
  Effect3d: [29, {DefineId: 0, IsActive: 1, PositionZ: 5}],
  MessageWindowShow: [30, {IsActive: 0}],
  ViewChange: [31, {View: 0}],
  ForceEnd: [32, {}],
  TagRegister: [33, {Tag: 0}],
  Choice: [35, {TextId: 0, JumpDestinationTag: 1, IsFailure: 2, UnlockChapterId: 3}],
  Narration: [36, {TextId: 0}],
};
const COMMAND_ROW = 11;
/** Ends a group of commands that begin together. */
export const STEP_END = [12];

const valueOf = (value) => (typeof value === 'boolean' ? Number(!value) : value); // in these tables, 0 means true

/** The table's row for a command. args: {key: value}. */
export function commandRow(name, args) {
  const [number, keys] = COMMANDS[name];
  const pairs = Object.entries(args).flatMap(([key, value]) => {
    if (!(key in keys)) throw new Error(`the command ${name} has no ${key}`);
    return [keys[key], valueOf(value)];
  });
  return [COMMAND_ROW, number, ...pairs];
}
