// The second voyage: a harbour is missing from every chart, and the edge of the hole is very neat.

voyage({
  id: 2,
  name: "violet",
  rank: 21,
  flights: 125,
  step: 15,
  discount: 9,
  progress: [[item.thistlePlans, 1], [item.glimPieces, 1], [item.odaBadges, 1], [item.thistlePlans, 2]],

  // Names of steps belong to their own event, which is why "start" can stand in four of them;
  // names of events must differ, because a repeated key would silently replace the earlier event.
  // In "evening" the second argument of searches is the singer, who then speaks in "verse" and is
  // the second argument of both endings, so another person has to be entered in all these places.
  // "splinter" splits into a promise, "compress", and a choice between three rewards, "shelf".
  // "forms" lists the sheet for which "elbow" asks.
  story: price => ({
    hole: {
      start: says("chartMaker", { who: opens("edge"), sleeve: paysRenown(10) }),
      edge: shows({ smell: paysRenown(30) }),
    },
    forms: finds("berthMaster", [item.sheet, 1], [item.glass, 4]),
    tuesdays: trades("smuggler", "lively", -20, 20),
    evening: {
      start: searches("tamsin", "singer", "verse", [item.renown, 30]),
      verse: says("singer", { sing: opens("both"), listen: opens("alone") }),
      both: found("singer", "singer", [item.renown, 30]),
      alone: found("singer", "singer", [item.renown, 20], [item.honey, 1]),
    },
    towline: sellsCheap("tugCaptain", [item.primedGuns, 6], price(1)),
    elbow: collects("chartMaker", [item.sheet, 1], [item.renown, 60]),
    newLamp: {
      start: sends("lampChild", "40°3′E 20°8′N", "dark", [item.renown, 30]),
      dark: says("moth", { lit: opens("seen"), covered: opens("unseen") }),
      seen: arrives("moth", "40°3′E 20°8′N", [item.renown, 30]),
      unseen: arrives("moth", "40°3′E 20°8′N", [item.renown, 20], [item.masterKey, 1]),
    },
    doorplate: bargains("collector", [item.spareCharge, 4], price(1.2), 5000, price(0.8)),
    clippings: sellsUnseen("smuggler", [[item.masterKey, 2, 30], [item.fog, 4, 40], [item.thunder, 2, 30]], price(0.8)),
    splinter: {
      start: says("fennel", { wait: opens("compress"), now: opens("shelf") }),
      compress: promises("fennel", [60, [item.renown, 60], [item.smallCrate, 2]]),
      shelf: choice("fennel", [item.renown, 50], [item.repairFoam, 6], [item.masterKey, 2]),
    },
    shears: fights({ boss: "pruner", place: "Crown", waves: [["rivet line", 2.5, "kite flank", 2.5, "mote dive"], ["lampeater flank", 2, "kite hook"]] }, 70, ["hitsAtMost", 3, 40]),
    otherArm: says("chartMaker", { here: paysRenown(50), land: pays(item.crate, 2) }),
  }),

  // An answer can have several effects in one list. In "stowaway", "back" spreads what
  // paysRenown(12) returns and adds movesPrice after it; without the spread, the renown would be a
  // list inside the list. The other answer, "keep", pays nothing yet and opens "supper", whose
  // only answer gives two of item.glass. "nextNote" shows that the steps of an event can be of
  // different kinds: it starts with says and ends with shows. The weight of 25 stands before the
  // whole set of steps, so a longer event doesn't come more often.
  chances: price => ({
    nextNote: [25, {
      start: says("singer", { listen: paysRenown(8), louder: opens("answer") }),
      answer: shows({ bow: paysRenown(18) }),
    }],
    stowaway: [25, {
      start: says("smuggler", { back: [...paysRenown(12), movesPrice("thunder", -15)], keep: opens("supper") }),
      supper: says("smuggler", { salute: pays(item.glass, 2) }),
    }],
    wateringCan: [25, shows({ carry: paysRenown(12) })],
    ribbon: [25, sellsCheap("tugCaptain", [item.primedGuns, 4], price(0.7))],
    rumour: [25, bargains("smuggler", [item.spareCharge, 2], price(0.8), 5000, price(0.5))],
    noLabel: [25, sellsUnseen("fennel", [[item.renown, 60, 30], [item.repairFoam, 6, 30], [item.masterKey, 2, 20], [item.smallCrate, 2, 20]], price(0.6))],
    springClean: [50, fights({ boss: "motherCrane", place: "Roots", waves: [["drip line", 2.5, "burr flank", 2.5, "petal garland"], ["puffball flank", 2, "burr line"]] }, 40, ["hitsAtMost", 3, 20])],
    houseCall: [50, fights({ boss: "bellglass", place: "Harbour", waves: [["kite line", 2.5, "skiff column", 2, "rivet flank"], ["needler flank", 2, "kite vee"]] }, 40, ["secondsAtMost", 80, 20])],
  }),
});
