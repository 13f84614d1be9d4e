// The first chapter, a harbour whose machines no longer obey. Enemies shoot in simple patterns, which the player meets one at a time.

// Where the mother crane carries her guns
const leftArm = at(-26, -4), rightArm = at(26, -4);

// The missions are worked out at once, while this object is built, so item, joined and
// equipmentFinds must be ready before it. The lists kinds, phases, guns, second and third are
// functions, and nothing in them is looked up until they are called. The key of an enemy, such as
// "mote", ties these parts together: it comes back in the waves, in kinds, phases and guns, so a
// new name has to go into all of them. A row of waves alternates teams with numbers and both
// starts and ends with a team, so a team is taken out together with one number beside it.
chapter({
  id: 1,
  name: "emberHarbour",
  maxLevel: 24,

  // Teams that fly along with the waves that the infinity mode borrows from this chapter
  escorts: { large: ["winch guard", "barge guard"], small: "lampeater flank" },

  // Small, medium and large ones, then bosses
  enemies: {
    mote: 101, rivet: 102, skiff: 103, kite: 104, fledgling: 105,
    lampeater: 201, buoy: 202, needler: 203, beacon: 204, weaver: 205, peddler: 206,
    winch: 301, tug: 302, barge: 303,
    foreman: 901, motherCrane: 902, dredger: 903,
  },

  // "finds" lists the rewards for the first star on each track, which a player gets once. In the waves, many small enemies come while an enemy that shoots stays at the top.
  // The peddler's offer stops the next wave, so it never comes last.
  missions: [
    // The first battle teaches steering, and from its second wave on dodging.
    {
      name: "firstLight", place: "Harbour",
      finds: [[item.alloy, 10], [item.notes, 5], [item.manual, 3]],
      ...joined({ 1: "lampeater flank", 2: "barge guard", 3: "beacon flank", 4: "weaver flank", 5: "beacon guard", 6: "beacon flank", 7: "barge guard", 8: "barge guard", 9: "beacon guard", 10: "beacon flank" }),
      waves: [
        ["fledgling line", 3, "fledgling loop"],
        ["mote left", 3, "mote right", 3.5, "mote line"],
        ["mote port", 2.5, "mote starboard", 2.5, "mote snake"],
        ["rivet line", 3, "mote snake", 3.5, "mote loop"],
        ["barge guard", 4, "mote port", 3, "mote pool"],
        ["mote hook", 2, "mote snake", 2, "rivet vee"],
        ["rivet port", 3, "rivet starboard", 2, "mote hook"],
        ["mote hook", 2.5, "rivet line", 2.5, "mote snake"],
        ["lampeater flank", 2, "mote left", 2, "mote right", 2, "rivet line"],
        ["tug guard", 4, "mote shower", 3, "rivet flank", 3, "mote snake"],
      ],
    },
    {
      name: "scrapTide", place: "Harbour",
      finds: [[item.kestrelPlans, 10], [item.lamplighterPlans, 10], [item.fennel, 1]],
      ...joined({ 1: "beacon guard", 3: "beacon flank", 4: "barge guard", 5: "beacon flank", 6: "barge flank", 7: "beacon flank", 8: "beacon flank" }),
      waves: [
        ["skiff column", 2, "skiff column", 2, "mote shower", 2.5, "mote loop", 2.5, "skiff starboard"],
        ["mote hook", 1.5, "skiff left", 3, "mote dive", 2, "rivet line", 2.5, "rivet vee"],
        ["rivet port", 2, "skiff dive", 2, "skiff dive", 2.5, "mote left", 2.5, "skiff flank"],
        ["mote snake", 2.5, "rivet flank", 2, "mote snake", 2.5, "mote dive", 2.5, "rivet line"],
        ["lampeater guard", 2, "skiff loop", 3, "skiff pool", 2.5, "mote dive", 2.5, "skiff port"],
        ["mote block", 2.5, "rivet starboard", 2, "skiff column", 2.5, "mote right", 2.5, "rivet line"],
        ["lampeater flank", 2, "mote shower", 2, "skiff right", 2.5, "mote shower", 2, "mote dive", 2.5, "skiff vee"],
        ["tug guard", 3, "mote left", 2, "mote right", 3, "skiff dive", 2.5, "rivet flank"],
      ],
    },
    {
      name: "ferryLine", place: "Harbour",
      finds: [[equipmentFinds(1)[0].item, 1], [item.bo, 1], [item.thistlePlans, 10]],
      ...joined({ 1: "beacon flank", 3: "beacon flank", 4: "barge guard", 5: "barge guard", 6: "barge guard", 7: "beacon flank", 8: "beacon flank" }),
      waves: [
        ["mote shower", 2.5, "kite left", 3, "mote dive", 2.5, "rivet line"],
        ["lampeater flank", 3, "skiff column", 2, "mote loop", 2.5, "mote dive", 2.5, "kite port"],
        ["peddler snake", 1, "mote port", 2, "mote starboard", 2.5, "rivet line"],
        ["kite hook", 2, "rivet line", 2.5, "skiff dive", 2.5, "mote pool", 2.5, "kite vee"],
        ["lampeater flank", 2, "mote snake", 2, "skiff left", 2, "skiff right", 2.5, "rivet starboard"],
        ["rivet vee", 2, "kite pool", 2, "kite loop", 2.5, "skiff dive", 2.5, "kite line"],
        ["lampeater port", 2, "lampeater starboard", 3, "mote dive", 1.5, "mote dive", 2.5, "rivet flank"],
        ["tug guard", 3, "kite left", 3, "kite right", 2, "mote shower", 2.5, "mote snake", 2.5, "kite starboard"],
      ],
    },
    {
      name: "glassRain", place: "Reef",
      finds: [[item.kestrelPlans, 10], [item.glim, 1], [item.sprat, 1]],
      ...joined({ 5: "beacon flank" }),
      waves: [
        ["buoy dive", 2, "mote shower", 2, "mote shower", 2.5, "rivet vee"],
        ["buoy column", 2, "kite left", 2, "kite right", 2.5, "kite flank"],
        ["rivet port", 1.5, "rivet starboard", 2, "buoy dive", 2, "mote right", 2.5, "rivet line"],
        ["peddler loop", 1, "buoy snake", 2.5, "mote dive", 2, "rivet flank", 2.5, "kite port"],
        ["mote hook", 1, "weaver guard", 2, "mote left", 2, "mote pool", 2.5, "rivet starboard"],
        ["lampeater line", 2.5, "buoy line", 2.5, "tug guard", 2.5, "skiff dive", 2.5, "kite hook"],
        ["weaver flank", 2.5, "kite loop", 2.5, "mote pool", 2.5, "buoy dive", 2.5, "rivet starboard"],
        ["barge guard", 3, "buoy dive", 3, "mote shower", 2, "buoy dive", 2.5, "kite line"],
      ],
    },
    {
      name: "foreman", place: "Reef",
      finds: [[item.core, 2], [item.boBadges, 10], [item.core, 5]],
      ...joined({ 2: "beacon flank", 4: "beacon flank", 5: "beacon flank" }),
      waves: [
        ["rivet line", 1.5, "rivet port", 1.5, "skiff column", 1.5, "skiff column"],
        ["kite hook", 2, "kite starboard", 1.5, "mote left", 2.5, "buoy dive"],
        ["peddler snake", 1, "mote shower", 1.5, "rivet vee", 2, "lampeater flank"],
        ["rivet block", 2, "kite flank", 1.5, "kite loop", 2, "kite pool"],
        ["rivet line", 1.5, "skiff dive", 2, "weaver guard", 2, "lampeater port"],
        ["foreman boss"],
      ],
    },
    {
      name: "coldLanterns", place: "Lanterns",
      finds: [[item.bobbin, 1], [item.oda, 1], [item.isolde, 1]],
      ...joined({ 6: "beacon flank", 7: "beacon flank" }),
      waves: [
        ["needler guard", 1.5, "skiff left", 2, "barge guard", 2.5, "needler flank", 2.5, "kite flank"],
        ["beacon guard", 2, "skiff column", 2, "lampeater flank", 2, "kite hook", 2.5, "rivet line"],
        ["barge guard", 2, "needler flank", 2, "kite snake", 2, "skiff dive", 2, "kite port"],
        ["peddler pool", 1, "skiff snake", 1.5, "tug guard", 2, "rivet starboard", 2, "needler flank", 2, "lampeater line"],
        ["tug guard", 1.5, "beacon flank", 2.5, "kite hook", 2, "needler flank", 2.5, "kite vee"],
        ["needler port", 2, "needler starboard", 2.5, "barge guard", 2, "skiff hook", 2, "lampeater flank"],
        ["tug guard", 1.5, "lampeater line", 2, "kite left", 1, "kite right", 2.5, "lampeater flank", 2, "rivet vee"],
        ["tug guard", 2, "beacon flank", 3, "needler flank", 3, "skiff loop", 2, "barge guard", 2.5, "rivet port"],
      ],
    },
    {
      name: "mirrorReef", place: "Reef",
      finds: [[item.wick, 1], [item.kestrelPlans, 30], [item.spratPieces, 10]],
      waves: [
        ["skiff left", 0.5, "skiff right", 2, "mote port", 0.5, "mote starboard", 3.5, "needler flank", 2.5, "rivet line"],
        ["needler shadow", 1.5, "skiff loop", 0.5, "skiff pool", 2.5, "lampeater flank", 2.5, "kite vee"],
        ["kite left", 0.5, "kite right", 3, "barge guard", 2, "needler flank", 2, "lampeater flank"],
        ["peddler hook", 1, "skiff left", 0.5, "skiff right", 2, "barge guard", 2, "rivet port", 0.5, "rivet starboard", 2.5, "lampeater flank"],
        ["tug guard", 1, "weaver shadow", 1.5, "lampeater left", 1, "lampeater right", 2.5, "needler flank"],
        ["winch guard", 3, "kite left", 0.5, "kite right", 2.5, "needler flank", 2.5, "lampeater flank"],
        ["needler flank", 1.5, "kite loop", 0.5, "kite pool", 2.5, "barge guard", 2, "lampeater flank", 2, "weaver flank"],
        ["winch guard", 3, "weaver flank", 2, "beacon shadow", 2, "skiff left", 0.5, "skiff right", 2.5, "needler flank", 2, "kite flank"],
      ],
    },
    {
      name: "channelNine", place: "Lanterns",
      finds: [[item.bobbinPieces, 10], [item.glimPieces, 10], [item.sol, 1]],
      ...joined({ 4: "beacon flank" }),
      waves: [
        ["mote snake", 1.5, "rivet line", 1.5, "skiff column", 1.5, "mote snake"],
        ["needler flank", 2, "kite port", 1.5, "buoy snake", 2, "kite dive"],
        ["peddler left", 1, "rivet starboard", 1.5, "kite right", 2.5, "rivet block"],
        ["barge guard", 2.5, "kite vee", 1.5, "lampeater port", 2, "skiff loop"],
        ["beacon guard", 2, "rivet starboard", 1.5, "weaver flank", 2.5, "mote shower"],
        ["dredger boss"],
      ],
    },
    {
      name: "longQuiet", place: "Deep",
      finds: [[item.wickBadges, 10], [item.tamsin, 1], [item.oldBell, 1]],
      ...joined({ 5: "beacon flank", 7: "beacon flank" }),
      waves: [
        ["buoy line", 2, "barge guard", 2, "lampeater flank", 2.5, "kite vee"],
        ["tug guard", 2.5, "kite left", 2, "kite right", 2.5, "rivet flank"],
        ["needler line", 2, "skiff snake", 2, "buoy dive", 2.5, "kite hook", 2.5, "kite vee"],
        ["peddler right", 1, "skiff loop", 2, "tug guard", 2, "beacon flank", 2.5, "rivet port"],
        ["barge guard", 2.5, "kite hook", 2, "rivet flank", 2.5, "needler flank", 2.5, "kite starboard"],
        ["weaver line", 2.5, "skiff dive", 2, "needler flank", 2.5, "lampeater left", 2.5, "rivet vee"],
        ["winch guard", 2, "needler shadow", 3, "lampeater flank", 2.5, "kite flank"],
        ["tug flank", 3, "buoy dive", 2.5, "lampeater flank", 2, "mote left", 0.5, "mote right", 2.5, "rivet line"],
      ],
    },
    {
      name: "motherCrane", place: "Deep",
      finds: [[item.lamplighter, 1], [item.thistle, 1], [item.anvil, 1]],
      waves: [
        ["skiff column", 1, "rivet port", 1.5, "skiff column", 1, "kite loop", 1, "kite pool", 4.5, "mote dive"],
        ["winch guard", 2, "kite starboard", 1.5, "needler flank", 2, "mote shower"],
        ["peddler snake", 1, "rivet vee", 1.5, "weaver port", 2.5, "buoy dive"],
        ["barge guard", 2.5, "kite starboard", 1.5, "lampeater flank", 2, "kite left", 1, "kite right"],
        ["beacon flank", 2, "rivet line", 1.5, "rivet block", 2, "skiff hook"],
        ["motherCrane boss"],
      ],
    },
  ],

  steps: {
    // The mother crane lifts two buoys. They burst like all other buoys.
    hoist: name => step(name, "act", 0, [action.hoist]),
  },

  // The order of the places decides the ids of the guns: for an enemy with the number 203, two
  // places give 20301 and 20302, so swapping them swaps the guns. The last argument is spread
  // after the size and replaces its values instead of adding to them. This is why the tug names
  // the quake again beside its loot, while the winch and the barge keep the one from "large". The
  // fledgling replaces the Prefab that its own name would give in the same way. The places of
  // motherCrane repeat the numbers of leftArm and rightArm, so an arm that moves must change here
  // too.
  kinds: () => [
    kind("mote", small, 0.33, guns("mote", at(0, -4))),
    // Looks like a mote, but has no gun.
    kind("fledgling", small, 0.33, [], { Prefab: "Mote" }),
    kind("rivet", small, 0.4, guns("rivet", at(0, -4))),
    kind("skiff", small, 0.45, guns("skiff", at(0, -4))),
    kind("kite", small, 0.4, guns("kite", at(0, -4))),
    kind("lampeater", medium, 1, guns("lampeater", at(0, -5))),
    kind("buoy", medium, 0.9, [], { DeathAttack: [action.buoyBurst] }),
    kind("needler", medium, 1, guns("needler", at(0, -7), at(0, -4))),
    kind("beacon", medium, 2, guns("beacon", at(0, 0), at(0, -5))),
    kind("weaver", medium, 1.6, guns("weaver", at(0, -4), at(0, -4))),
    kind("winch", large, 6.1, guns("winch", at(0, 0), at(0, -8))),
    kind("tug", large, 7.5, guns("tug", at(0, -8), at(0, -10)), { DeathAttack: [action.quake, action.crateLoot] }),
    kind("barge", large, 6.6, guns("barge", at(0, -6), at(0, -8))),

    // The peddler never shoots. When it is destroyed, it offers cards to the player.
    kind("peddler", medium, 2, [], { DeathAttack: [action.offer] }),

    kind("foreman", boss, 87, guns("foreman", at(0, -8)), { BossName: "Enemy_foreman" }),
    kind("dredger", boss, 88, guns("dredger", at(0, -8)), { BossName: "Enemy_dredger" }),
    kind("motherCrane", boss, 95, guns("motherCrane", at(-26, -4), at(26, -4)), { BossName: "Enemy_motherCrane" }),
  ],

  // Each pair is the number of a gun and its place, and the number must have a row for the same
  // boss in guns below. With the number 901, the pairs 2 and 3 of the second phase become the ids
  // 90102 and 90103. No two phases of a boss share a gun, so changing one gun leaves the other
  // phases as they are. The names of the steps are split at every single space and looked up in
  // moves, so a misspelt name or a double space puts undefined into the list. "hoist" comes from
  // the steps of this chapter and must be in moves before this function runs.
  phases: () => [
    {
      id: enemy.foreman,
      BossSkill1: phase("foreman", 100, "patrol", [1, nose]),
      BossSkill2: phase("foreman", 66, "secondLook restless", [2, middle], [3, nose]),
      BossSkill3: phase("foreman", 33, "thirdLook pounce", [4, nose], [5, middle]),
    },
    {
      id: enemy.dredger,
      BossSkill1: phase("dredger", 100, "weave", [1, nose]),
      BossSkill2: phase("dredger", 66, "secondLook hover", [2, middle], [3, nose]),
      BossSkill3: phase("dredger", 33, "thirdLook patrol", [4, middle], [5, nose]),
    },
    {
      id: enemy.motherCrane,
      BossSkill1: phase("motherCrane", 100, "weave", [1, leftArm], [2, rightArm]),
      BossSkill2: phase("motherCrane", 66, "secondLook hoist patrol", [3, middle], [4, nose]),
      BossSkill3: phase("motherCrane", 33, "thirdLook restless", [5, middle], [6, nose]),
    },
  ],

  // The name and the number of a row match the ids that kinds and phases build, so every place in
  // kinds needs a row here: the needler has two places, and therefore a row 1 and a burst with the
  // number 2. The buoy is the exception, with a row but no place in kinds, and its row doesn't
  // loop. The bosses need a row for each number in their phases, up to 5 for foreman and dredger
  // and up to 6 for motherCrane. In their second and third phases only the later of the two guns
  // sets an AwakeDelay. The arms of motherCrane differ only in the sign of the last number, 17 and
  // -17, so a change to one belongs in both.
  guns: () => [
    hostile("mote", 1, "a slow shot", 2.6, 38, 1, aimed(1, 0), { bulletName: "EnemySeed", AwakeDelay: 1.2 }),
    hostile("skiff", 1, "drops as it passes", 1, 58, 1, lines(1, 0), { bulletName: "EnemySeed" }),
    hostile("rivet", 1, "three aimed shots", 2, 60, 1, aimed(3, 0.25)),
    hostile("kite", 1, "three blades", 2, 66, 1, aimedFan(3, 16), { bulletName: "EnemyShard" }),
    hostile("lampeater", 1, "five towards the player", 2.4, 54, 1, aimedFan(5, 12)),
    hostile("buoy", 1, "what is left of it", 9, 40, 1, ring(12), { Loop: false, AwakeDelay: 0, bulletName: "EnemySeed" }),
    hostile("needler", 1, "a quick burst", 2.2, 92, 0.8, aimed(4, 0.1), { bulletName: "EnemyNeedle" }),
    burst("needler", 2),
    hostile("beacon", 1, "a ring that is open towards the player", 3, 36, 1, gate(48, 40), { bulletName: "EnemySeed" }),
    burst("beacon", 2),
    hostile("weaver", 1, "ribbons", 3.2, 44, 1, ribbons(3, 26, 6, 0.16, 60, 9), { bulletName: "EnemySeed" }),
    burst("weaver", 2),
    hostile("winch", 1, "turning arm", 2.8, 42, 1, spiral(20, 0.09, 17)),
    burst("winch", 2),
    hostile("tug", 1, "two wide fans", 2.8, 50, 1, spread(7, 14, 2, 10)),
    hostile("tug", 2, "two heavy shots", 2.8, 72, 1.5, aimed(2, 0.3), { bulletName: "EnemySlug", AwakeDelay: 1.4 }),
    hostile("barge", 1, "spills its load", 2.8, 44, 1, rain(12, 16), { bulletName: "EnemySeed" }),
    burst("barge", 2),

    // The first gun begins late enough for the player to read the name of the boss.
    hostile("foreman", 1, "hammer: fans to the beat", 1.3, 50, 1, aimedFan(5, 15), { AwakeDelay: 1.2 }),
    hostile("foreman", 2, "sparks from the saw", 3, 44, 1, spiral(28, 0.08, 19), { bulletName: "EnemySeed" }),
    hostile("foreman", 3, "rivets", 2.4, 84, 1, aimed(3, 0.14), { bulletName: "EnemyNeedle", AwakeDelay: 1.6 }),
    hostile("foreman", 4, "the hammer falls", 2.4, 56, 1.3, aimedFan(3, 24, 2, 0.35), { bulletName: "EnemySlug" }),
    hostile("foreman", 5, "what it breaks", 2.4, 40, 1, ring(20), { bulletName: "EnemySeed", AwakeDelay: 1.6 }),

    hostile("dredger", 1, "silt", 2.6, 46, 1, ribbons(5, 22, 5, 0.18, 50, 8), { bulletName: "EnemySeed" }),
    hostile("dredger", 2, "locks", 2.2, 36, 1, gate(50, 34), { bulletName: "EnemySeed" }),
    hostile("dredger", 3, "stones", 2.6, 74, 1.3, aimed(2, 0.4), { bulletName: "EnemySlug", AwakeDelay: 2 }),
    hostile("dredger", 4, "the wheel", 4.4, 40, 1, arms(4, 11, 14, 0.2)),
    hostile("dredger", 5, "spray", 3.2, 62, 1, sweep(2, 16, 8, 0.14, 70, 12), { bulletName: "EnemyShard", AwakeDelay: 2.2 }),

    hostile("motherCrane", 1, "left arm", 2.4, 44, 1, spiral(22, 0.09, 17)),
    hostile("motherCrane", 2, "right arm", 2.4, 44, 1, spiral(22, 0.09, -17)),
    hostile("motherCrane", 3, "harbour horn", 2.6, 40, 1, ring(20, 2, 0.5), { bulletName: "EnemySeed" }),
    hostile("motherCrane", 4, "hooks", 2.6, 86, 1, aimedFan(2, 14, 3, 0.12), { bulletName: "EnemyNeedle", AwakeDelay: 1.9 }),
    hostile("motherCrane", 5, "both arms at once", 4.6, 42, 1, arms(5, 9, 16, 0.22)),
    hostile("motherCrane", 6, "falling loads", 2.8, 52, 1.3, curtain(6, 0.3), { bulletName: "EnemySlug", AwakeDelay: 2 }),
  ],

  // Pairs of bullets pass on both sides of the ship, so a ship that stays where it is isn't hit.
  second: () => [
    tuned("crew", { every: 0.8 }),
    instead("mote", 1, "a pair that passes on both sides", 2.4, 36, 1, aimedFan(2, 20), { bulletName: "EnemySeed", AwakeDelay: 1.2 }),
    extra("fledgling", at(0, -4), "has learnt to shoot", 2.4, 36, 1, aimedFan(2, 20), { bulletName: "EnemySeed" }),
    instead("skiff", 1, "drops two as it passes", 1, 50, 1, lines(2, 12), { bulletName: "EnemySeed" }),
    instead("needler", 1, "rails", 2.4, 80, 0.8, aimedFan(3, 14, 4, 0.1), { bulletName: "EnemyNeedle", AwakeDelay: 1 }),
    extra("lampeater", at(0, -5), "one for who stays between them", 2.4, 44, 1, aimed(2, 0.4), { bulletName: "EnemySeed", AwakeDelay: 1.8 }),
    extra("foreman", nose, "rivets in rows, with alleys between them", 3.6, 30, 1, lines(4, 24), { bulletName: "EnemySeed", AwakeDelay: 2 }),
    extra("dredger", nose, "driftwood", 4, 34, 1, spread(5, 26, 4, 5), { AwakeDelay: 2.2 }),
    extra("motherCrane", middle, "a net that is open towards the player", 5, 34, 1, gate(44, 40), { AwakeDelay: 2.4 }),
  ],

  // Strings of bullets follow the ship, so the player can lead them aside slowly. Blades that have passed come back from the edges.
  third: () => [
    instead("mote", 1, "a string that follows the ship", 2.4, 36, 1, aimed(3, 0.4), { bulletName: "EnemySeed", AwakeDelay: 1.2 }),
    extra("fledgling", at(0, -4), "has learnt to shoot", 2.4, 36, 1, aimed(3, 0.4), { bulletName: "EnemySeed" }),
    instead("skiff", 1, "drops three as it passes", 0.9, 46, 1, lines(3, 14), { bulletName: "EnemySeed" }),
    instead("kite", 1, "blades that the edges throw back", 1.9, 54, 1, aimedFan(2, 50), { bulletName: "Ricochet", bulletTriggerTime: "2", bulletParam: [1] }),
    instead("needler", 1, "rails beside rails", 2.4, 76, 0.8, aimedFan(4, 12, 6, 0.1), { bulletName: "EnemyNeedle", AwakeDelay: 1 }),
    extra("lampeater", at(0, -5), "one for who stays between them", 2.4, 44, 1, aimed(3, 0.4), { bulletName: "EnemySeed", AwakeDelay: 1.8 }),
    extra("beacon", at(0, 0), "a second ring, open elsewhere", 3, 30, 1, ring(16), { bulletName: "EnemySeed", AwakeDelay: 2.2 }),
    extra("foreman", nose, "spokes of sparks", 4, 32, 1, ring(12, 2, 0.4), { bulletName: "EnemySeed", AwakeDelay: 2 }),
    extra("dredger", nose, "a whirlpool", 4.4, 34, 1, arms(3, 13, 16, 0.2), { bulletName: "EnemySeed", AwakeDelay: 2.2 }),
    extra("motherCrane", middle, "chains that hang down", 4.2, 38, 1, lines(4, 24, 4, 0.3), { AwakeDelay: 2.4 }),
  ],
});
