// Effects on ships. 1065, 1066, 900008 and 900009 are named by code.

export const names = {
  name: "text",
  Des: "text",
  icon: "sprite",
  "BaseActions:BA_AddBuff.values": ["HighAction", null],
  "AddActions:BA_AddBuff.values": ["HighAction", null],
  "BaseActions:EA_EnemyDeathAttack.values": [null, "Weapon"],
  "BaseActions:SA_InsBattleItem.values": "BattleItem",
  "BaseActions:BA_CreateEffect.values": [null, "template Prefabs/Effect/Scene/*", null, null, null],
  "BaseActions:SA_Explosion.values": [null, null, "template Prefabs/Effect/Scene/*"],
  "BaseActions:EA_EnemyTeam.values": ["EnemyTeam", null],
  "BaseActions:EA_EnemyTeamBeChild.values": ["EnemyTeam", null, null],
  "AddActions:EA_EnemyTeamBeChild.values": ["EnemyTeam", null, null],
  "BaseActions:EA_EnemyTeamClear.values": "EnemyTeam",
  "BaseActions:EA_EnemyTeamDoAction.values": [null, "HighAction"],
  "BaseActions:EA_SpawnEnemy.values": ["EnemyConfig", null, null, null],
  "BaseActions:BA_TryShipAsync.values": ["PlayerShip", null],
};

const { FixTime: forSeconds, NormalBuff: onEvents } = BuffDurationType;
const { Kill: killing, Hurt: hurt, OnHPZero: healthGone, OnHPChange: healthChange } = EventEnum;
const { Less: less, Greater: greater, Probability: chance } = DetermineKey;
const untilTheEnd = -1;
const theOtherShip = 1;

export const demands = {
  Duration: must.endBetweenActs(row => row.buffDurationType === forSeconds && row.BaseActions ? row.TriggerDelay : 0),
};

const does = (name, ...values) => ({ name, values: values.map(String) });

const effect = (name, rest) => ({ id: action[name], ...rest });
const look = name => ({ name: `Skill_${name}`, Des: `Skill_${name}_Des`, icon: `buff_${name}` });
const shown = (name, rest) => effect(name, { ...look(name), ...rest });

const inTurn = (Duration, first, then) => ({ buffDurationType: forSeconds, Duration, TriggerDelay: 3600, AddActions: [first], RemoveActions: [then] });

// Changes a value of the ship, and restores the value when the effect ends.
const changing = (seconds, kind, value) => inTurn(seconds, does(kind, value), does(kind, -value));

const reacting = (event, determine, ...actions) => ({
  buffDurationType: onEvents, Duration: 1, TriggerTime: event, Determine: determine, BaseActions: actions,
});

const ofShip = row => [row, { id: row.id + takenBack, BaseActions: [does("BA_RemoveBuff", row.id)] }];

const repeating = (seconds, ...actions) => ({ buffDurationType: forSeconds, Duration: untilTheEnd, TriggerDelay: seconds, BaseActions: actions });

const inOf = (part, whole) => ({ Key: chance, values: [`${part}`, `${whole}`] });

// Bonuses that cards add until the end of the battle, and that some skills add as long as they are active
const gains = {
  hardenedHull: ["CA_DefensePer", 12],
  hotBarrels: ["CA_AtkAddPlus", 15],
  quickLoader: ["CA_ATKSpeedPlus", 10],
  sureAim: ["CA_CritBase", 10],
  keelSweep: ["CA_DodgeBase", 6],
  goldNose: ["CA_GoldAddPlus", 200],
  bossHunter: ["CA_BossEnerjyPlus", 25],
};
// This condition is only true while the ship has no health left. If another skill has just saved the ship, the skill with this condition is not used up, and can still save it from the next deadly hit.
const nothingLeft = { Key: less, values: ["<CA_GetHPPer>", "1"] };
const thorns = reacting(hurt, inOf(30, 100), does("SA_Explosion", 24, 3, "Blast"));

// The other skills of ships and suits
const skillEffects = {
  lanternOath: () => repeating(12, does("BA_AddHPPer", 3)),
  ramPlate: () => changing(untilTheEnd, "CA_ImpactPlus", 3),
  thornCoat: () => thorns,
  lastLight: id => reacting(healthGone, nothingLeft, does("BA_AddHPPer", 30), does("BA_AddDivineShield", 3), does("BA_RemoveBuff", id)),
};

const skillsOf = skills => Object.entries(skills).map(([id, name]) => ({
  id: Number(id), ...look(name), ...skillEffects[name]?.(id) ?? changing(untilTheEnd, ...gains[name]),
}));

// Skills of pilots and wingmen. Each skill has three amounts: for low, middle and high stars.
const always = kind => amount => changing(untilTheEnd, kind, amount);
const pilotSkills = {
  wick: [[5, 8, 12], always("CA_AtkAddPlus")],
  bo: [[5, 8, 12], always("CA_DefensePer")],
  oda: [[20, 35, 50], always("CA_WingmanAttackPlus")],
  tamsin: [[5, 8, 12], always("CA_CritBase")],
  fennel: [[2, 3, 4], percent => repeating(10, does("BA_AddHPPer", percent))],
  isolde: [[15, 25, 35], always("CA_BossEnerjyPlus")],
  moth: [[4, 6, 8], always("CA_DodgeBase")],
  sol: [[20, 30, 40], (percent, id) => reacting(healthGone, nothingLeft, does("BA_AddHPPer", percent), does("BA_AddDivineShield", 2), does("BA_RemoveBuff", id))],
};
const wingmanSkills = {
  bobbin: [[3, 5, 8], always("CA_ATKSpeedPlus")],
  glim: [[1, 2, 3], percent => repeating(15, does("BA_AddHPPer", percent))],
  sprat: [[50, 100, 150], always("CA_GoldAddPlus")],
  oldBell: [[10, 20, 30], percent => reacting(hurt, inOf(percent, 100), does("SA_Explosion", 24, 2, "Blast"))],
};
const gradesOf = (skills, idOf) => Object.entries(skills).flatMap(([who, [amounts, make]]) => skillGrades.map((grade, i) => {
  const id = idOf(who, grade);
  return { id, name: `Skill_${who}`, icon: `skill_${who}`, ...make(amounts[i], id) };
}));

// Every visible action once, for the pictures that the gallery makes. Actions from 750,000 on are shown on the player's ship, from 850,000 on an enemy, and from 870,000 on a boss.
const trials = Object.entries({
  750001: [
    does("BA_AddDivineShield", 4), [does("BA_AddBlockShield"), does("BA_FixedDamage", 1)], does("BA_AddAroundShield"), does("BA_StartCounterShield", 1, 5, 8),
    does("BA_StartInfinitePower"), does("BA_UpGrade", 6), does("BA_AddExtraWeapon", 1, 3), does("BA_TryShipAsync", ship.anvil + 100, 8), does("BA_RecoverShip"),
    does("BA_CreateEffect", 0, "Danger", 0, 0, 0), does("SA_MirrorShip", 50), does("SA_InsBattleItem", pickup.power),
    does("PA_RandomBattleItem", pickup.repair, 1), does("SA_CameraShake", 2), does("SA_SwitchFog", 0, 1),
    [does("BA_AddLife"), does("BA_AddPlayerSkill"), does("BA_AddShield")], [does("BA_FixedDamage", 5000), does("BA_AddHPPer", 30)], does("BA_SwitchShipWeapon", 0),
    does("BA_AddBattleBuff", 1, 1, 3), inTurn(1, does("SA_AddWingman"), does("SA_LoseWingman")),
  ],
  850001: [
    does("BA_FixedDamage", 100), does("SA_Explosion", 30, 1, "Blast"), does("SA_Hole", 60, 8, 12, 4, 1, 0, 1), does("SA_KillEnemy", 9),
    does("SA_Freeze", 2), does("SA_Gandian", 2), does("SA_Push", -30, 20), does("EA_EnemyTeam", team("mote", "line")), does("EA_SpawnEnemy", enemy.mote, 0, -20, 0),
    does("EA_EnemyDeathAttack", 1, enemy.buoy * 100 + 1), does("EA_SlowMove", 3, 20), [does("SA_Explosion", 0, 0, "GoneOut"), does("EA_ClearSelf")],
    does("EA_RandomEnemyteam", `${team("mote", "left")};${team("mote", "right")}`, 0), does("EA_EnemyTeamDoAction", 0, action.tend), does("EA_EnemyTeamClear", team("tug", "guard")),
  ],
  870001: [
    does("EA_SwitchStep", 1), does("EA_SwitchHPBar", 1), does("EA_SwitchCollider", -1), does("EA_SwitchShowData", 2),
    inTurn(2, does("EA_EnemyTeamBeChild", ofTrack(hookLoad), "1_2", 1), does("EA_ClearChildEnemy")),
  ],
}).flatMap(([first, trials]) => trials.map((trial, i) => ({ id: Number(first) + i, ...(trial.AddActions ? trial : { BaseActions: [trial].flat() }) })));

export default [
  // Cards and pickups of the battle
  shown("repair", { BaseActions: [does("BA_AddHPPer", 25)] }),
  // These have no duration and so are no buffs: a buff that the ship already has would only start anew, but each of these cards has to add to the ones before.
  ...Object.entries(gains).map(([name, gain]) => shown(name, { BaseActions: [does(...gain)] })),
  shown("thornCoat", thorns),
  shown("sparkRain", { ...reacting(killing, inOf(5, 100), does("SA_Explosion", 30, 4, "Blast")), Target: theOtherShip }),
  shown("secondSelf", inTurn(40, does("SA_MirrorShip", 50), does("SA_MirrorClear"))),
  shown("turnGlass", inTurn(untilTheEnd, does("BA_StartCounterShield", action.turnGlass, 20, 999), does("BA_FinishCounterShield", action.turnGlass))),
  shown("guardRing", { BaseActions: [does("BA_AddAroundShield")] }),
  shown("glassLantern", { BaseActions: [does("BA_AddExtraWeapon", extraWeapon.lamplighter)] }),
  shown("thistledown", { BaseActions: [does("BA_AddExtraWeapon", extraWeapon.thistle)] }),
  ...["thistle", "anvil"].map(who => shown(`lent${who[0].toUpperCase()}${who.slice(1)}`, {
    BaseActions: [does("BA_TryShipAsync", ship[who] + 500, 25), does("BA_CreateEffect", 0, "PaVik_eff_djsq_qiehuan", 0, 0, 0)],
  })),
  shown("fullPower", inTurn(8, does("BA_StartInfinitePower"), does("BA_FinishInfinitePower"))),

  ...skillsOf(shipSkills).flatMap(ofShip),
  ...skillsOf(suitSkills),
  shown("slowBurn", changing(8, "CA_AtkAddPlus", 30)),
  shown("helpingHand", { buffDurationType: forSeconds, Duration: untilTheEnd, TriggerDelay: 3600, AddActions: [does("CA_AtkAddPlus", 10), does("CA_DefensePer", 10)] }),
  ...gradesOf(pilotSkills, pilotSkill),
  ...gradesOf(wingmanSkills, wingmanSkill),

  // What enemies cause. The first ones name teams, enemies or guns, so each track has its own.
  ...forTracks(() => [
    effect("buoyBurst", { BaseActions: [does("EA_EnemyDeathAttack", 1, enemy.buoy * 100 + 1)] }),
    effect("fireflies", { BaseActions: [does("EA_EnemyTeam", team("firefly", "flicker"))] }),
    effect("spores", { BaseActions: [does("EA_EnemyDeathAttack", 1, enemy.puffball * 100 + 1, enemy.puffball * 100 + 2)] }),
    effect("seedfall", { BaseActions: [does("EA_EnemyDeathAttack", 1, enemy.petal * 100 + 1)] }),
    effect("standstill", { BaseActions: [does("EA_EnemyTeamClear", team("pinion", "wheel"))] }),
    effect("escort", { BaseActions: [does("EA_SpawnEnemy", enemy.pinion, 0, -14, 1)] }),
    effect("lastCall", { BaseActions: [does("EA_RandomEnemyteam", `${team("pinion", "left")};${team("pinion", "right")}`, 0)] }),
    effect("hoist", { BaseActions: [does("EA_EnemyTeamBeChild", ofTrack(hookLoad), "1_2", 0)] }),
  ]),
  effect("crateLoot", { BaseActions: [does("SA_InsBattleItem", pickup.surprise)] }),
  effect("tend", { BaseActions: [does("BA_AddHPPer", 4), does("BA_CreateEffect", 0, "Tended", 0, 0, 0)] }),
  effect("fuse", { BaseActions: [does("EA_BoomLaunch")] }),
  effect("goOut", { BaseActions: [does("SA_Explosion", 0, 0, "GoneOut"), does("EA_ClearSelf")] }),
  // All enemies in the battle carry out the action "jolt".
  effect("flinch", { BaseActions: [does("EA_EnemyTeamDoAction", 0, action.jolt)] }),
  effect("jolt", { BaseActions: [does("EA_SlowMove", 0.3, -7)] }),
  effect("quake", { BaseActions: [does("SA_CameraShake", 1)] }),
  ...["second", "third"].map((look, i) => effect(`${look}Look`, { BaseActions: [does("SA_PlayAnimation", look), does("EA_SwitchShowData", i + 1), does("SA_CameraShake", 1)] })),
  effect("bearing", { BaseActions: [does("BA_CreateEffect", 0, "Bearing", 0, 0, 0)] }),
  effect("offer", { BaseActions: [does("BA_AddBattleBuff", 1, 1, 3)] }),

  // The reactions of the player's ship: to each hit, to each change of its health while little is left, and to its destruction
  effect("hitSafety", reacting(hurt, undefined, does("BA_AddDivineShield", 1), does("SA_CameraShake", 0), does("SA_Vibrate", 40, 1))),
  effect("nearDeath", reacting(healthChange, { Key: less, values: ["<CA_GetHPPer>", "30"] }, does("BA_CreateEffect", 0, "Danger", 0, 0, 0))),
  effect("lastBlow", reacting(healthGone, undefined, does("SA_CameraShake", 2), does("SA_Vibrate", 200, 2))),

  // The tricks that players play on each other in survival matches. None lasts longer than six seconds, and none can destroy a ship by itself.
  ...Object.entries({
    harbourFog: inTurn(5, does("SA_SwitchFog", 0, 1), does("SA_SwitchFog", 0, 0)),
    jammedGuns: inTurn(3, does("BA_SwitchShipWeapon", 0), does("BA_SwitchShipWeapon", 1)),
    dampPowder: changing(6, "CA_AtkAddPlus", -50),
    stiffLoaders: changing(6, "CA_ATKSpeedPlus", -50),
    thinHull: changing(6, "CA_DefensePer", -50),
    shortNet: inTurn(6, does("BA_SetItemAttractDis", 1), does("BA_SetItemAttractDis", 0)),
    heavySwell: { ...repeating(0.5, does("SA_CameraShake", 1)), Duration: 4.1 },
    // The leak must leave the ship a fifth of its health. It takes 3 % at a time, but only while the game reports 24 % or more. The reported value is rounded up, so the ship really has more than 23 % then, and keeps more than 20 %.
    slowLeak: { ...repeating(1, does("BA_AddHPPer", -3)), Duration: 5.1, Determine: { Key: greater, values: ["<CA_GetHPPer>", "24"] } },
  }).map(([name, trick]) => shown(name, { ...trick, IsDebuff: true })),
  // On the ladder, the game plays these tricks on the player again and again, until the last wave is over.
  ...ladderRules.map(trick => ({
    id: ladderRule(trick), ...repeating(20, does("BA_AddBuff", action[trick])), Determine: { Key: less, values: ["<DA_GetStageData-CurrentWaveIndex>", `${ladderWaves.length}`] },
  })),

  // What destroyed enemies leave behind on the ladder and in the horde. The horde's enemies also get tougher and hit harder with time.
  ...Object.entries({ ladderPower: [pickup.power, 100], hordePower: [pickup.power, 20], hordeRepair: [pickup.repair, 6], hordeSalvo: [pickup.salvo, 3] }).map(([name, [left, ofThousand]]) =>
    effect(name, { ...reacting(killing, inOf(ofThousand, 1000), does("SA_InsBattleItem", left)), Target: theOtherShip })),
  effect("hordeGrowth", {
    ...repeating(10, does("SA_AddData", "EnemyHPCoe", 500), does("SA_AddData", "EnemyATKCoe", 200)),
    AddActions: [does("SA_SetData", "EnemyHPCoe", 1000), does("SA_SetData", "EnemyATKCoe", 1000), does("BA_SetItemAttractDis", 50)],
  }),

  shown("trialTimer", { buffDurationType: forSeconds, Duration: 20, TriggerDelay: 20, RemoveActions: [does("BA_RecoverShip")] }),
  effect("trialStart", { buffDurationType: forSeconds, Duration: 2, TriggerDelay: 3600, AddActions: [does("BA_AddDivineShield", 2)] }),
  shown("shieldSkill", { buffDurationType: forSeconds, Duration: 6, TriggerDelay: 3600, AddActions: [does("BA_StartDivineShield"), does("BA_CreateEffect", 0, "ShieldUp", 0, 0, 0)], RemoveActions: [does("BA_FinishDivineShield")] }),
  effect("revived", { buffDurationType: forSeconds, Duration: 3, TriggerDelay: 3600, AddActions: [does("BA_StartDivineShield")], RemoveActions: [does("BA_FinishDivineShield")] }),

  ...trials,
];
