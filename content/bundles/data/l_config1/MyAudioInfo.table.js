// The sounds of the game, by the numbers that code plays them with.

export const names = { ResPath: "sound" };

/**
 * Spread last into a row, so its Ptype replaces the Once that every row starts with.
 */
const loops = { Ptype: AudioActionType.Loop };

/**
 * Ids count up from "first" by position: "Laser" is sixth after 2001 and gets 2006. A name
 * inserted in the middle shifts all ids behind it, and code then plays the wrong sounds.
 */
const sounds = (first, folder, ...entries) => entries.map((entry, i) => {
  // An entry is a bare name or a pair of name and extra fields. For a bare name "extra" is
  // undefined, and spreading that adds nothing.
  const [name, extra] = [entry].flat();
  return { id: first + i, VoiceType: folder === "Music" ? VoiceType.Music : VoiceType.Sound, Atype: AudioMode.A2D, Ptype: AudioActionType.Once, Vol: 100, ResPath: `Audio/${folder}/${name}`, ...extra };
});

/**
 * The battle sounds fill 2001 to 2016 and the next block 2017 to 2039, so one more name in either
 * would repeat an id.
 */
export default [
  ...sounds(1001, "Music", ["BattleTheme", loops], ["HomeTheme", loops]),
  ...sounds(2001, "Battle",
    "Absorb", "Boom", "BossDeath", "BossWarning", "Enter", ["Laser", loops], "MonsterDeath", "Power",
    "Shot1", "Shot2", "Shot3", "Shot4", "SkillCharge", "SkillWarning", "Transform", "Wave"),
  ...sounds(2017, "Interface",
    "PowerDown", "PowerUp", "Select", "Click", "Countdown", "Equip", "Unequip", "Error", "Defeat", "Open", "Close", "Victory",
    "Activation", "Advance", "Bosses", "Box", "RareBox", "Fuse", "Reward", "SlotUpgrade", "ShipUpgrade", "Leave", "Mission"),
  ...sounds(2040, "Pilot", "Show", "Draw"),
  ...sounds(3001, "Weapon",
    "FireMain", "FireOther", "IceMain", "IceOther", ["LaserMain", loops], ["LaserOther", loops], "MirrorMain", "MirrorOther",
    "BackMain", "BackOther", "BackSuper", "CatapultMain", "CatapultOther", "ThroughMain", "ThroughOther"),
  ...sounds(3018, "Weapon", "Meteorite"),
  ...sounds(3026, "Interface", "Wheel"),
  ...sounds(3101, "Clockwork", "Tick", "Tock", "Bell", "Gong"),
  ...sounds(3201, "Battle", "HullBlow", "MediumDeath", "MediumVolley", "LargeVolley", "BossVolley", "Streak"),
];
