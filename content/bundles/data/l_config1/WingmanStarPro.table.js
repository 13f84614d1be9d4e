// The wingmen at each of their stars. Stars 3 and 8 change their form, their guns and the skill that they lend to the player's ship.

export const names = {
  WingmanID: "Wingman",
  Consume: countsOf("STRItem"),
  Buff2ID: "EquipmentBuff",
  EvolveDesc: "text",
  "WeaponInfos.id": "Weapon",
};

// What a star adds, in tenths of a percent
const tempers = {
  bobbin: { AtkPer: 3, WingmanAttackPlus: 10 },
  glim: { HPPer: 5 },
  sprat: { CritPlus: 8, GoldAddPlus: 10 },
  oldBell: { HPPer: 3, DefensePer: 2 },
};

const gradeOf = star => star < 3 ? 1 : star < 8 ? 2 : 3;
const mounts = [[at(0, 3)], [at(0, 3), at(0, 1)], [at(0, 3), at(0, 1)]];

export default wingmen.flatMap(who => range(1, wingmanStars).map(Star => {
  const grade = gradeOf(Star);
  const gained = strength(4 * (Star - 1)) - 1;
  return {
    id: wingman[who] * 10000 + Star,
    WingmanID: wingman[who],
    Star,
    Consume: Star < wingmanStars ? [item[`${who}Pieces`], 10 + 10 * Star, item.core, Math.ceil(Star / 2)] : [],
    LevelMax: wingmanTop(Star),
    AddHP: healthOf(share.wingman * gained),
    AddATK: attackOf(share.wingman * gained),
    WingmanATK: 100 + 10 * (Star - 1),
    ...Object.fromEntries(Object.entries(tempers[who]).map(([column, amount]) => [column, amount * Star])),
    Buff2ID: wingmanSkill(who, grade),
    EvolveDesc: Star === 3 || Star === 8 ? "WingmanStar_form" : "",
    WeaponInfos: mounts[grade - 1].map((pos, gun) => ({ id: wingmanGun(who, grade, gun), pos })),
  };
}));
