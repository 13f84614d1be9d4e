// The third voyage: a lamp beyond the last buoy has blinked the same words for thirty years, and nobody has read them to the end.

voyage({
  id: 3,
  name: "amber",
  rank: 26,
  flights: 200,
  step: 23,
  discount: 8,
  progress: [[item.anvilPlans, 1], [item.oldBellPieces, 1], [item.solBadges, 1], [item.anvilPlans, 3]],

  // An event is either a single step or a set of named steps that begins with "start". In "order",
  // the third argument of searches names the step "haze", whose answers open "above" or "later",
  // so a step can only be renamed together with the string that leads to it. The endings differ in
  // kind: "above" lists 30 renown, "later" 20 and a sheet. In "oil" both arrivals repeat the
  // coordinates of "start", so all three change together. "letters" lists the one honey that
  // "rhythm" asks for.
  story: price => ({
    blinks: {
      start: says("moth", { read: opens("count"), rest: paysRenown(10) }),
      count: shows({ mark: paysRenown(30) }),
    },
    letters: finds("lampChild", [item.honey, 1], [item.glass, 4]),
    notForSale: trades("smuggler", "drifting", -5, 10, -15),
    order: {
      start: searches("berthMaster", "tamsin", "haze", [item.renown, 30]),
      haze: says("tamsin", { climb: opens("above"), wait: opens("later") }),
      above: found("tamsin", "tamsin", [item.renown, 30]),
      later: found("tamsin", "tamsin", [item.renown, 20], [item.sheet, 1]),
    },
    // Six for the price of three
    farTug: sellsCheap("bo", [item.primedGuns, 6], helpPrice * 3),
    rhythm: collects("singer", [item.honey, 1], [item.renown, 60]),
    oil: {
      start: sends("tugCaptain", "79°9′E 43°3′N", "margin", [item.renown, 30]),
      margin: says("chartMaker", { drawn: opens("lane"), blank: opens("petals") }),
      lane: arrives("moth", "79°9′E 43°3′N", [item.renown, 30]),
      petals: arrives("moth", "79°9′E 43°3′N", [item.renown, 20], [item.masterKey, 1]),
    },
    jug: bargains("collector", [item.spareCharge, 4], price(1), 5000, price(0.7)),
    perfume: sellsUnseen("smuggler", [[item.masterKey, 2, 30], [item.fog, 4, 40], [item.thunder, 2, 30]], price(0.6)),
    pot: {
      start: says("teaDrinker", { steep: opens("lid"), pour: opens("tray") }),
      lid: promises("teaDrinker", [120, [item.renown, 60], [item.crate, 2]]),
      tray: choice("teaDrinker", [item.renown, 60], [item.primedGuns, 6], [item.masterKey, 2]),
    },
    fullBloom: fights({ boss: "centuryBloom", place: "Dial", waves: [["pinion line", 2.5, "tick flank", 2.5, "pinion dive"], ["metronome flank", 2, "tick line"]] }, 80, ["hitsAtMost", 3, 40]),
    lastWord: says("teaDrinker", { fly: paysRenown(60), milk: pays(item.largeCrate, 2) }),
  }),

  // The number before each event is its weight. Six weights of 25 and two of 50 add up to 250, so
  // among these eight a battle has a share of 50 in 250, or one fifth, and each other event one
  // tenth. One more entry makes all these shares smaller. The weights inside "hatbox" are separate
  // from these: the last numbers of its four lots, 30, 30, 20 and 20, make 100, and a changed lot
  // needs another to make up the difference.
  chances: price => ({
    numberSix: [25, {
      start: says("berthMaster", { queue: paysRenown(8), wake: opens("awake") }),
      awake: says("berthMaster", { thank: paysRenown(18) }),
    }],
    warmSide: [25, says("teaDrinker", { stay: paysRenown(12), tell: pays(item.glass, 2) })],
    rightNow: [25, shows({ wind: paysRenown(12) })],
    springs: [25, sellsCheap("chartMaker", [item.repairFoam, 6], price(0.7))],
    nightcap: [25, bargains("collector", [item.spareCharge, 2], price(0.6), 5000, price(0.4))],
    hatbox: [25, sellsUnseen("smuggler", [[item.renown, 70, 30], [item.thunder, 2, 30], [item.masterKey, 2, 20], [item.smallCrate, 2, 20]], price(0.5))],
    rehearsal: [50, fights({ boss: "maestro", place: "Crown", waves: [["petal bloom", 2.5, "drip line", 2.5, "petal garland"], ["bellflower flank", 2, "drip flank"]] }, 40, ["hitsAtMost", 3, 20])],
    vacancy: [50, fights({ boss: "orrery", place: "Deep", waves: [["mote shower", 2, "rivet flank", 2.5, "kite line"], ["beacon flank", 2, "skiff column"]] }, 40, ["secondsAtMost", 80, 20])],
  }),
});
