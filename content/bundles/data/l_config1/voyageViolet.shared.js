// The second voyage: a harbour is missing from every chart, and the edge of the hole is very neat.

voyage({
  id: 2,
  name: "violet",
  rank: 21,
  flights: 250,
  step: 15,
  discount: 9,
  progress: [[item.thistlePlans, 1], [item.glimPieces, 1], [item.odaBadges, 1], [item.thistlePlans, 2]],

  story: price => ({
    hole: {
      start: says("chartMaker", { who: opens("edge"), sleeve: paysRenown(5) }),
      edge: shows({ smell: paysRenown(15) }),
    },
    forms: finds("berthMaster", [item.sheet, 1], [item.glass, 2]),
    tuesdays: trades("smuggler", "lively", -20, 20),
    evening: {
      start: searches("tamsin", "singer", "verse", [item.renown, 15]),
      verse: says("singer", { sing: opens("both"), listen: opens("alone") }),
      both: found("singer", "singer", [item.renown, 15]),
      alone: found("singer", "singer", [item.renown, 10], [item.honey, 1]),
    },
    towline: sellsCheap("tugCaptain", [item.primedGuns, 3], price(0.7), price(0.5)),
    elbow: collects("chartMaker", [item.sheet, 1], [item.renown, 30]),
    newLamp: {
      start: sends("lampChild", "40°3′E 20°8′N", "dark", [item.renown, 15]),
      dark: says("moth", { lit: opens("seen"), covered: opens("unseen") }),
      seen: arrives("moth", "40°3′E 20°8′N", [item.renown, 15]),
      unseen: arrives("moth", "40°3′E 20°8′N", [item.renown, 10], [item.masterKey, 1]),
    },
    doorplate: bargains("collector", [item.spareCharge, 2], price(0.6), 5000, price(0.4)),
    clippings: sellsUnseen("smuggler", [[item.masterKey, 1, 30], [item.fog, 2, 40], [item.thunder, 1, 30]], price(0.4)),
    splinter: {
      start: says("fennel", { wait: opens("compress"), now: opens("shelf") }),
      compress: promises("fennel", [60, [item.renown, 30], [item.smallCrate, 1]]),
      shelf: choice("fennel", [item.renown, 25], [item.repairFoam, 3], [item.masterKey, 1]),
    },
    shears: fights({ boss: "pruner", place: "Crown", waves: [["rivet line", 2.5, "kite flank", 2.5, "mote dive"], ["lampeater flank", 2, "kite hook"]] }, 35, ["hitsAtMost", 3, 20]),
    otherArm: says("chartMaker", { here: paysRenown(25), land: pays(item.crate, 1) }),
  }),

  chances: price => ({
    nextNote: [40, {
      start: says("singer", { listen: paysRenown(4), louder: opens("answer") }),
      answer: shows({ bow: paysRenown(9) }),
    }],
    stowaway: [40, {
      start: says("smuggler", { back: [...paysRenown(6), movesPrice("thunder", -15)], keep: opens("supper") }),
      supper: says("smuggler", { salute: pays(item.glass, 1) }),
    }],
    wateringCan: [40, shows({ carry: paysRenown(6) })],
    ribbon: [40, sellsCheap("tugCaptain", [item.primedGuns, 2], price(0.5), price(0.35))],
    rumour: [40, bargains("smuggler", [item.spareCharge, 1], price(0.4), 5000, price(0.25))],
    noLabel: [40, sellsUnseen("fennel", [[item.renown, 30, 30], [item.repairFoam, 3, 30], [item.masterKey, 1, 20], [item.smallCrate, 1, 20]], price(0.3))],
    springClean: [50, fights({ boss: "motherCrane", place: "Roots", waves: [["drip line", 2.5, "burr flank", 2.5, "petal garland"], ["puffball flank", 2, "burr line"]] }, 20, ["hitsAtMost", 3, 10])],
    houseCall: [50, fights({ boss: "bellglass", place: "Harbour", waves: [["kite line", 2.5, "skiff column", 2, "rivet flank"], ["needler flank", 2, "kite vee"]] }, 20, ["secondsAtMost", 80, 10])],
  }),
});
