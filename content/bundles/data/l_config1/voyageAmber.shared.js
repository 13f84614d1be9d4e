// The third voyage: a lamp beyond the last buoy has blinked the same words for thirty years, and nobody has read them to the end.

voyage({
  id: 3,
  name: "amber",
  rank: 26,
  flights: 400,
  step: 23,
  discount: 8,
  progress: [[item.anvilPlans, 1], [item.oldBellPieces, 1], [item.solBadges, 1], [item.anvilPlans, 3]],

  story: price => ({
    blinks: {
      start: says("moth", { read: opens("count"), rest: paysRenown(5) }),
      count: shows({ mark: paysRenown(15) }),
    },
    letters: finds("lampChild", [item.honey, 1], [item.glass, 2]),
    notForSale: trades("smuggler", "drifting", -5, 10, -15),
    order: {
      start: searches("berthMaster", "tamsin", "haze", [item.renown, 15]),
      haze: says("tamsin", { climb: opens("above"), wait: opens("later") }),
      above: found("tamsin", "tamsin", [item.renown, 15]),
      later: found("tamsin", "tamsin", [item.renown, 10], [item.sheet, 1]),
    },
    farTug: sellsCheap("bo", [item.primedGuns, 3], price(0.6), price(0.4)),
    rhythm: collects("singer", [item.honey, 1], [item.renown, 30]),
    oil: {
      start: sends("tugCaptain", "79°9′E 43°3′N", "margin", [item.renown, 15]),
      margin: says("chartMaker", { drawn: opens("lane"), blank: opens("petals") }),
      lane: arrives("moth", "79°9′E 43°3′N", [item.renown, 15]),
      petals: arrives("moth", "79°9′E 43°3′N", [item.renown, 10], [item.masterKey, 1]),
    },
    jug: bargains("collector", [item.spareCharge, 2], price(0.5), 5000, price(0.35)),
    perfume: sellsUnseen("smuggler", [[item.masterKey, 1, 30], [item.fog, 2, 40], [item.thunder, 1, 30]], price(0.3)),
    pot: {
      start: says("teaDrinker", { steep: opens("lid"), pour: opens("tray") }),
      lid: promises("teaDrinker", [120, [item.renown, 30], [item.crate, 1]]),
      tray: choice("teaDrinker", [item.renown, 30], [item.primedGuns, 3], [item.masterKey, 1]),
    },
    fullBloom: fights({ boss: "centuryBloom", place: "Dial", waves: [["pinion line", 2.5, "tick flank", 2.5, "pinion dive"], ["metronome flank", 2, "tick line"]] }, 40, ["hitsAtMost", 3, 20]),
    lastWord: says("teaDrinker", { fly: paysRenown(30), milk: pays(item.largeCrate, 1) }),
  }),

  chances: price => ({
    numberSix: [40, {
      start: says("berthMaster", { queue: paysRenown(4), wake: opens("awake") }),
      awake: says("berthMaster", { thank: paysRenown(9) }),
    }],
    warmSide: [40, says("teaDrinker", { stay: paysRenown(6), tell: pays(item.glass, 1) })],
    rightNow: [40, shows({ wind: paysRenown(6) })],
    springs: [40, sellsCheap("chartMaker", [item.repairFoam, 3], price(0.5), price(0.35))],
    nightcap: [40, bargains("collector", [item.spareCharge, 1], price(0.3), 5000, price(0.2))],
    hatbox: [40, sellsUnseen("smuggler", [[item.renown, 35, 30], [item.thunder, 1, 30], [item.masterKey, 1, 20], [item.smallCrate, 1, 20]], price(0.25))],
    rehearsal: [50, fights({ boss: "maestro", place: "Crown", waves: [["petal bloom", 2.5, "drip line", 2.5, "petal garland"], ["bellflower flank", 2, "drip flank"]] }, 20, ["hitsAtMost", 3, 10])],
    vacancy: [50, fights({ boss: "orrery", place: "Deep", waves: [["mote shower", 2, "rivet flank", 2.5, "kite line"], ["beacon flank", 2, "skiff column"]] }, 20, ["secondsAtMost", 80, 10])],
  }),
});
