// The second chapter, flooded glasshouses with machines that still look after the plants. Many bullets grow, stay on the field for a while, or come back.

// A team of buds, as a ring of that radius around the first one
const wreath = radius => [0, 0, ...range(0, 5).flatMap(i => [round(radius * Math.sin(i * Math.PI / 3), 1), round(radius * Math.cos(i * Math.PI / 3), 1)])];
/**
 * The result is a flat list of x and y in pairs: first the centre, then the ring in 60 degree
 * steps starting straight above it. For a radius of 24 the ring begins with (0, 24) and then about
 * (20.8, 12). The pairs keep the same order and angles for every radius, so two calls with
 * different radii differ only in how far each place lies from the centre. That is what makes bud,
 * unfold, close and unclose look like one flower that opens and shuts, and not like enemies
 * changing places.
 */
const around = (name, radius, seconds) => step(name, "places", seconds, wreath(radius));

/**
 * Points of a curve in flying order, x before y. It comes in at the upper left, swings right
 * through (30, 44), climbs to (2, 88), crosses its own way in near the left side, and then runs
 * low through (18, 12) and out to the right. The garland step uses it as it stands and the wreath
 * step uses it mirrored, so moving a point here changes both flights, and every wave that uses
 * either of them.
 */
const bower = [[-34, 112], [-34, 70], [-6, 34], [30, 44], [32, 78], [2, 88], [-32, 62], [-22, 22], [18, 12], [46, 40], [68, 70]];
/**
 * The way in and the way out are mirror images: the third point from the start is (-26, 4), the
 * third from the end (26, 4), and only the lowest point, (0, -16), lies on the middle line. Change
 * points in pairs to keep the flight even.
 */
const visit = [[-40, 112], [-36, 60], [-26, 4], [0, -16], [26, 4], [36, 60], [40, 112]];

// The snail's eyes
const leftEye = at(-6, -24), rightEye = at(6, -24);

// The last boss shoots blossoms of eight petals, each drawn by bullets of several speeds. Every other one is turned by half a petal.
const petal = [[0, 46], [-8, 44], [8, 44], [-14, 38], [14, 38], [-17, 31], [17, 31]];
/**
 * Builds 14 entries, seven for each of two blossoms, numbered 10 to 16 and 20 to 26. Those numbers
 * become gun numbers of the centuryBloom, so they must stay clear of its guns 1 to 6, and petal
 * may have at most ten entries before the first blossom runs into number 20. The fastest bullets
 * fly along the middle of a petal and the slowest at its edges, which gives the rounded tip.
 * Example: half 1 with i = 3 gives number 24, turn -14 + 22.5 = 8.5, speed 38 and a wait of 3.1.
 */
const blossoms = [0, 1].flatMap(half => petal.map(([turn, speed], i) => ({ number: 10 + 10 * half + i, turn: turn + 22.5 * half, speed, wait: 0.8 + 2.3 * half })));

// The parts refer to each other by name. A wave begins and ends with a team and has a number
// between two teams. In a team such as "petal bloom" the first word is a key of enemies and the
// second a plan, whose list in turn names steps such as bud and unfold. Renaming a key therefore
// means changing these strings too. The missions are evaluated at once, so item and joined must
// exist before this call. Kinds, phases, guns, second and third are functions, so enemy and action
// are looked up in them only when they are called.
chapter({
  id: 2,
  name: "drownedOrchard",
  maxLevel: 36,

  // Teams that fly along with the waves that the infinity mode borrows from this chapter
  escorts: { large: ["planter guard", "trellis guard"], small: "grafter flank" },

  // Small, medium and large ones, then bosses
  enemies: {
    petal: 1101, drip: 1102, snip: 1103, wisp: 1104, burr: 1105, firefly: 1106, squib: 1107,
    bubbler: 1201, bellflower: 1202, puffball: 1203, sower: 1204, moonmoth: 1205, grafter: 1206, rootball: 1207, spinner: 1208,
    lampbud: 1209, drumlily: 1210, podder: 1211, slab: 1212, pot: 1213,
    trellis: 1301, planter: 1302, hive: 1303,
    pruner: 1901, bellglass: 1902, centuryBloom: 1903,
  },

  // A team of this enemy consists of these enemies by turns.
  mixed: { rootball: ["rootball", "slab", "pot"] },

  missions: [
    {
      name: "brokenPane", place: "Glasshouse",
      finds: [[item.kestrelPlans, 20], [item.bobbinPieces, 10], [item.thistlePlans, 10]],
      ...joined({ 3: "sower flank" }),
      waves: [
        ["petal bloom", 3, "petal shower", 2, "petal shower", 2.5, "drip flank"],
        ["bellflower flank", 1.6, "petal garland", 3, "petal wreath", 3.5, "petal dive", 2.5, "drip line"],
        ["drip line", 3, "petal march", 2.5, "drip port"],
        ["planter guard", 1.6, "petal ripen", 3, "drip flank", 2, "petal dive", 2.5, "petal loop", 2.5, "drip starboard"],
        ["bellflower flank", 1.6, "drip port", 2, "drip starboard", 2.5, "petal garland", 2.5, "petal bloom", 2.5, "drip vee"],
        ["planter guard", 1.6, "petal ripen", 2.5, "petal flutter", 2.5, "drip vee", 2.5, "petal pool", 2.5, "drip flank"],
        ["bellflower flank", 1.6, "drip block", 3, "petal wreath", 3, "petal ripen", 2, "petal dive", 2.5, "drip line"],
        ["planter guard", 3, "petal garland", 2.5, "drip flank", 3, "petal shower", 2.5, "drip port"],
      ],
    },
    {
      name: "stillWater", place: "Pond",
      finds: [[item.glimPieces, 10], [item.fennelBadges, 10], [item.wickBadges, 10]],
      waves: [
        ["bubbler flank", 4, "petal bloom", 2.5, "petal dive", 2.5, "wisp starboard"],
        ["petal march", 2.5, "bubbler port", 2.5, "drip line", 2.5, "drip vee"],
        ["planter guard", 1.6, "wisp line", 4, "petal garland", 2.5, "drip dive", 2.5, "wisp flank"],
        ["bellflower flank", 1.6, "bubbler line", 2, "wisp flank", 2.5, "petal wreath", 2.5, "drip dive", 2.5, "drip vee"],
        ["planter guard", 1.6, "peddler snake", 1, "petal ripen", 2, "drip line", 3, "wisp vee", 2.5, "bubbler flank"],
        ["planter guard", 1.6, "bubbler flank", 1.5, "wisp port", 1.5, "wisp starboard", 3, "petal flutter", 2.5, "drip line"],
        ["bellflower flank", 1.6, "bubbler block", 3, "drip vee", 2, "petal ripen", 2.5, "wisp port", 1.5, "petal train"],
        ["bellflower flank", 1.6, "trellis guard", 3, "petal garland", 2.5, "wisp line", 3, "bubbler flank", 2.5, "drip starboard"],
      ],
    },
    {
      name: "gardeners", place: "Glasshouse",
      finds: [[item.fennelBadges, 10], [item.lamplighterPlans, 10], [item.core, 4]],
      waves: [
        ["snip line", 4, "petal dive", 2, "petal loop", 2.5, "snip vee"],
        ["bubbler flank", 1.6, "snip port", 1.5, "snip starboard", 2.5, "petal flutter", 3, "drip line", 2.5, "wisp flank"],
        ["drip block", 1.5, "grafter guard", 4, "petal garland", 2.5, "wisp dive", 2.5, "snip starboard"],
        ["peddler pool", 1, "petal ripen", 2, "snip flank", 3, "wisp train", 2.5, "wisp vee"],
        ["bellflower flank", 1.6, "bubbler line", 1.5, "grafter flank", 1.5, "petal march", 2.5, "snip starboard"],
        ["planter guard", 1.6, "snip vee", 2, "wisp line", 2.5, "petal wreath", 3, "snip dive", 2.5, "wisp port"],
        ["bellflower flank", 1.6, "snip block", 1.5, "grafter guard", 3, "wisp port", 3, "petal ripen", 2.5, "snip flank"],
        ["planter guard", 1.5, "grafter shadow", 3, "snip line", 3, "petal wreath", 2.5, "wisp starboard"],
      ],
    },
    {
      name: "rootwork", place: "Roots",
      finds: [[item.kestrelPlans, 20], [item.bobbinPieces, 10], [item.core, 4]],
      ...joined({ 5: "planter guard", 7: "planter guard" }),
      waves: [
        ["rootball sink", 1, "petal march", 3, "petal train", 2.5, "drip vee"],
        ["bellflower flank", 4, "petal bloom", 2.5, "snip starboard"],
        ["rootball sink", 1, "drip line", 2.5, "petal garland", 2.5, "drip vee"],
        ["peddler left", 1, "petal shower", 2, "bellflower flank", 2.5, "snip line", 2.5, "snip port"],
        ["bellflower guard", 0.5, "rootball sink", 1, "wisp line", 3, "petal garland", 2.5, "drip starboard"],
        ["bellflower flank", 2, "bubbler line", 3, "petal ripen", 2.5, "snip vee"],
        ["rootball sink", 0.5, "drip block", 1.5, "grafter guard", 2, "petal wreath", 4.5, "drip flank"],
        ["hive guard", 0.5, "rootball sink", 2, "snip flank", 1.5, "petal garland", 3, "snip line"],
      ],
    },
    {
      name: "pruner", place: "Glasshouse",
      finds: [[item.core, 4], [item.glimPieces, 10], [item.core, 6]],
      ...joined({ 3: "bellflower flank", 4: "bellflower flank", 5: "planter guard" }),
      waves: [
        ["snip flank", 1.5, "petal march", 1.5, "snip port", 2.5, "wisp dive"],
        ["bellflower flank", 2, "wisp starboard", 1.5, "petal garland"],
        ["peddler snake", 1, "snip vee", 1.5, "wisp line", 2.5, "petal ripen"],
        ["snip vee", 1.5, "petal march", 1.5, "grafter guard", 2, "wisp flank"],
        ["drip line", 2, "snip vee", 1.5, "bubbler flank"],
        ["pruner boss"],
      ],
    },
    {
      name: "pollen", place: "Crown",
      finds: [[item.odaBadges, 10], [item.anvilPlans, 10], [item.tamsinBadges, 10]],
      // The bubblers come later than on the first track. Otherwise the bullets would leave the player no way through.
      second: { 4: ["peddler hook", 1, "puffball line", 1.5, "drip port", 1.5, "planter guard", 4, "bubbler flank", 2, "wisp vee"] },
      waves: [
        ["puffball line", 2.5, "petal loop", 2, "bellflower flank", 2.5, "drip flank"],
        ["puffball flank", 1.5, "petal garland", 2.5, "bubbler flank", 2.5, "wisp vee"],
        ["moonmoth visit", 2, "bellflower flank", 2.5, "planter guard", 2.5, "drip port"],
        ["peddler hook", 1, "puffball line", 1.5, "drip port", 1.5, "planter guard", 2.5, "bubbler flank", 2, "wisp vee"],
        ["puffball puff", 2, "planter guard", 2.5, "bellflower flank", 2.5, "drip vee"],
        ["lampbud flank", 3, "petal ripen", 3, "firefly flicker", 3, "puffball line", 2.5, "wisp starboard"],
        ["puffball line", 1.5, "bellflower flank", 2.5, "trellis guard", 2, "snip vee", 2.5, "drip port"],
        ["trellis guard", 2, "puffball flank", 3, "moonmoth visit", 2.5, "bellflower flank", 2.5, "wisp port"],
      ],
    },
    {
      name: "ripePods", place: "Roots",
      finds: [[item.spratPieces, 10], [item.oldBellPieces, 10], [item.isoldeBadges, 10]],
      ...joined({ 5: "planter guard", 7: "bellflower flank", 8: "bellflower flank" }),
      waves: [
        ["burr float", 2, "petal march", 3, "bubbler flank", 2.5, "wisp starboard"],
        ["sower flank", 2.5, "petal bloom", 2.5, "bellflower flank", 2.5, "snip vee"],
        ["burr float", 1.5, "drip vee", 2.5, "petal garland", 2.5, "sower flank", 2.5, "wisp flank"],
        ["peddler right", 1, "sower flank", 2, "petal ripen", 2.5, "snip line", 2.5, "snip vee"],
        ["podder flank", 4, "snip port", 1.5, "snip starboard", 2, "petal hunt", 2.5, "bellflower flank"],
        ["rootball sink", 1, "burr float", 2, "bellflower guard", 3, "wisp line", 2.5, "snip starboard"],
        ["sower flank", 1.5, "grafter guard", 2.5, "drip line", 2.5, "petal wreath", 2.5, "wisp vee"],
        ["hive guard", 2, "burr float", 3.5, "sower flank", 3, "petal ripen", 2.5, "snip starboard"],
      ],
    },
    {
      name: "bellglass", place: "Pond",
      finds: [[item.core, 5], [item.isoldeBadges, 10], [item.core, 7]],
      ...joined({ 4: "bellflower flank" }),
      waves: [
        ["moonmoth visit", 1.5, "snip vee", 1.5, "petal march", 3, "wisp line"],
        ["bubbler line", 2, "wisp port", 1.5, "drip flank"],
        ["peddler snake", 1, "sower flank", 2, "petal garland", 2, "snip flank"],
        ["planter guard", 2, "wisp vee", 1.5, "drip line"],
        ["wisp flank", 1, "snip starboard", 1.5, "bellflower flank"],
        ["bellglass boss"],
      ],
    },
    {
      name: "lateHarvest", place: "Crown",
      finds: [[item.oldBellPieces, 10], [item.boBadges, 10], [item.solBadges, 10]],
      ...joined({ 4: "bellflower flank", 5: "planter guard" }),
      waves: [
        ["spinner flank", 2.5, "bellflower flank", 2.5, "petal ripen", 2.5, "snip vee"],
        ["planter guard", 2.5, "snip guard", 3, "sower flank", 2.5, "wisp starboard"],
        ["squib float", 2.5, "bellflower flank", 2.5, "wisp vee", 2, "bubbler flank", 2.5, "snip line"],
        ["peddler loop", 1, "moonmoth visit", 1.5, "drip vee", 2.5, "spinner flank", 2.5, "wisp port"],
        ["drumlily drum", 3, "trellis guard", 2.5, "firefly line", 2.5, "snip starboard"],
        ["rootball sink", 1, "puffball flank", 3, "petal garland", 3, "snip line", 2.5, "wisp vee"],
        ["moonmoth visit", 1.5, "bellflower flank", 2, "sower guard", 2.5, "planter guard", 2.5, "snip starboard"],
        ["hive guard", 3, "spinner flank", 3.5, "planter guard", 4, "puffball flank", 2.5, "wisp line"],
      ],
    },
    {
      name: "centuryBloom", place: "Crown",
      finds: [[item.moth, 1], [item.mothBadges, 10], [item.core, 8]],
      ...joined({ 4: "bellflower flank", 5: "planter guard" }),
      waves: [
        ["petal ripen", 1.5, "wisp port", 1.5, "petal garland", 1.5, "petal wreath"],
        ["bellflower flank", 1.5, "snip starboard", 1.5, "wisp line"],
        ["peddler snake", 1, "wisp vee", 1.5, "bubbler flank", 2, "snip line"],
        ["trellis guard", 2, "snip flank", 1.5, "petal march", 2.5, "drip line"],
        ["sower flank", 1.5, "wisp line", 1.5, "moonmoth visit"],
        ["centuryBloom boss"],
      ],
    },
  ],

  plans: {
    // Buds open into a ring, close and open again.
    bloom: { count: [7, 3, 3], steps: () => ["bud", "unfold", "toMiddle", "stay", "close", "unclose", "reopen", "cease", "away", "leave"] },
    // Each bud drops a seed when it has opened.
    ripen: { count: [7, 3, 3], steps: () => ["bud", "unfold", "toMiddle", "seedfall", "stay", "close", "unclose", "reopen", "cease", "away", "leave"] },
    garland: { count: [8, 4, 2], steps: () => ["garland", "leave"] },
    wreath: { count: [8, 4, 2], steps: () => ["wreath", "leave"] },
    puff: { count: [3, 3, 1], steps: size => [`vee${size}`, "toMiddle", "pollen", "cease", "away", "leave"] },
    visit: { count: [3, 1, 1], steps: () => ["visit", "leave"] },
    drum: { count: [2, 2, 2], steps: () => ["beside", "toBed", "drum", "lift", "leave"] },
    flicker: { count: [3, 2, 1], steps: size => [`vee${size}`, "toMiddle", "sway", "cease", "goOut"] },
    // The enemies sink slowly, and leave room between them for the player.
    sink: { count: [3, 3, 3], steps: () => ["strewn", "descend", "leave"] },
    float: { count: [5, 4, 2], steps: () => ["strewn", "float", "leave"] },
  },

  steps: {
    // Zero seconds, because this is the formation that the team starts in and not a move. The
    // radius of 5 keeps the buds almost on top of each other, so that unfold has a visible way to
    // go.
    bud: name => around(name, 5, 0),
    // The buds open while the team is still arriving, so the next step doesn't wait.
    unfold: name => ({ ...around(name, 24, 2), NeedWaitFinsih: false }),
    // Pulls the ring from 24 in to 6, a little wider than the 5 of the bud. Unlike unfold it
    // leaves NeedWaitFinsih alone, since by now the team has arrived and the steps are meant to
    // follow one another.
    close: name => around(name, 6, 1.6),
    // Has the same ring as unfold, but can't be replaced by it: unfold lets the next step begin at
    // once, and here reopen comes next, which would then act on a flower that is still half shut.
    unclose: name => around(name, 24, 1.6),
    // An empty list of values, as nothing moves here. The open flower holds for 1.6 seconds, as
    // long as close and unclose take, which gives the repeated part an even rhythm.
    stay: name => step(name, "stay", 1.6, []),
    // Bloom and ripen share these two numbers. In both plans the three steps right before this one
    // are stay, close and unclose, in that order, although ripen has one step more further up.
    // Keep that run the same in both plans, or look at the numbers here again when a step is added
    // to it or taken out.
    reopen: name => step(name, "again", 0, [3, 1]),
    // Takes no time itself, so the flower goes straight on to stay. Its place in the ripen plan
    // matters: it comes after toMiddle, when the buds have had that flight to open, and before the
    // part that closes and opens again. If it stood among those three steps, it would belong to
    // the repeated part.
    seedfall: name => step(name, "act", 0, [action.seedfall]),
    // Uses the same action.spores that kinds gives to the puffball as its DeathAttack. A change to
    // that action thus shows in two situations: when a team flies the puff plan, and when a
    // puffball is destroyed in any other plan.
    pollen: name => step(name, "actInTurn", 0, [1.2, action.spores]),
    // The points of bower are spread into separate arguments of spline. This one curve is the
    // whole flight of the garland plan, with only leave after it, so the shape of bower alone
    // decides where the team passes and on which side it ends.
    garland: name => step(name, "curve", 0, [11, 1, 0, 1, 0.42], { Curve: spline(...bower) }),
    // This is a step name and has nothing to do with the function wreath at the top, which
    // calculates rings. The five numbers are the same as in garland and should change together
    // with them, so that the two flights remain mirror images in their timing as well.
    wreath: name => step(name, "curve", 0, [11, 1, 0, 1, 0.42], { Curve: spline(...mirrored(bower)) }),
    // Five places as pairs of x and y: (-34, 0), (32, 28), (-4, 56), (42, 76) and (-40, 84). Each
    // lies higher than the one before and well to the side of it, which leaves gaps to slip
    // through. The sink plan has three enemies and needs the first three pairs, while float has up
    // to five and needs them all. A larger count in either plan needs more pairs here.
    strewn: name => step(name, "places", 0, [-34, 0, 32, 28, -4, 56, 42, 76, -40, 84]),
    // The distance fits the three lowest places of strewn. The highest of them is at 56, and 56 -
    // 278 = -222, so the last enemy of the team gets as far down as the last one of a float team
    // does. Over 12.5 seconds this makes about 22 units a second, slow enough to fly around.
    descend: name => step(name, "fly", 12.5, [0, -278, 0]),
    // Longer than descend by 28, because the fifth place of strewn lies at 84 and not at 56: 84 -
    // 306 = -222. The time is the same, so these teams sink slightly faster, at about 24.5 units a
    // second. If the places in strewn move up, lengthen this way by as much.
    float: name => step(name, "fly", 12.5, [0, -306, 0]),
    // Stands at the end of the flicker plan, the only plan of this chapter that doesn't finish
    // with leave. Cease comes right before it.
    goOut: name => step(name, "act", 0, [action.goOut]),
    // Two enemies move by turns between a low place and one further down.
    beside: name => step(name, "places", 0, [-30, 0, 30, 8]),
    // The target is also the last point of the loop in drum. The team therefore enters that loop
    // at a point that belongs to it, and its first move down to -26 is the same 18 units as all
    // later ones.
    toBed: name => step(name, "goTo", 2.8, [0, -8, 0]),
    // The flatMap writes the two points out as one flat list, 0, -26, 3, 1.2, 0, -8, 3, 1.2, since
    // the step takes plain numbers and not nested points. The 3 and the 1.2 add up to 4.2, which
    // is also the interval of both guns of the drumlily. Change them together, otherwise the beats
    // drift away from the moves.
    drum: name => step(name, "loop", 9, [[0, -26], [0, -8]].flatMap(([x, y]) => [x, y, 3, 1.2])),
    // From the bed at -8 these 160 units lead up to 152, well above the 112 at which the curves at
    // the top of the file begin. So the pair is out of the way before leave follows, going up at
    // 50 units a second.
    lift: name => step(name, "fly", 3.2, [0, 160, 0]),
    // The visit in the arguments is the list of points at the top of the file. A key of an object
    // creates no variable, so the name doesn't refer to this function itself. Renaming the list
    // without changing it here would break the step as soon as it is called.
    visit: name => path(name, 11, 0.8, ...visit),

    // The pruner stands still while it plants a row.
    mow: id => loop(id, 3.1, [-24, 58, 1.3], [16, 54, 1.3], [-12, 60, 1.3], [24, 56, 1.3]),
    // A flat oval: from the left through the low point (0, 46) to the right, and back over the
    // high point (0, 62). The third number of a point is the pause there, so the pruner stops only
    // at the two sides and passes the middle without a halt.
    prowl: id => loop(id, 2.4, [-26, 56, 0.6], [0, 46, 0], [26, 56, 0.6], [0, 62, 0]),
    // Two dives that cross the field in turn. From its pause at the upper left the pruner drops 26
    // units to (-10, 36) and climbs to the upper right, then does the same the other way. The low
    // points have a pause of 0, so it never rests close to the player. The 1.1 at the top is the
    // time in which a player can get ready for the next dive.
    lunge: id => loop(id, 1.1, [-24, 62, 1.1], [-10, 36, 0], [24, 62, 1.1], [10, 36, 0]),
    // Runs round the opposite way to prowl, over the top to the right and back underneath, and its
    // points give no pause. The bellglass uses it in its first and third phase and the
    // centuryBloom in its second, so a change here is felt in both fights.
    creep: id => loop(id, 4.5, [-22, 54], [0, 62], [22, 54], [0, 46]),
    // The boss stays on the middle line and only moves up and down by 8 units. The bellglass does
    // this while it fires its breath and the centuryBloom while it fires its blossoms. With such
    // large patterns around a single point, a boss that wandered sideways would shift them across
    // the field.
    doze: id => loop(id, 6, [0, 54], [0, 46]),
    // The height stays at 56, and only the side changes, by 40 units. Used by the first phase of
    // the centuryBloom alone.
    hang: id => loop(id, 5, [-20, 56], [20, 56]),
  },

  // The positions given to guns(...) belong to the guns of that enemy in the order of their
  // numbers, so the second position is for gun 2. The petal and the puffball write their entry out
  // instead, because the gun they carry isn't their first: 1101 * 100 + 2 = 110102, and 1203 * 100
  // + 3 = 120303. Their lower numbers are left out here on purpose of that id and must not move
  // up. An empty list means an enemy without guns, as with the rootball. A boss has just one entry
  // here, and its phases name the guns for each part of the fight.
  kinds: () => [
    kind("petal", small, 0.35, [{ id: enemy.petal * 100 + 2, pos: at(0, -4) }]),
    kind("drip", small, 0.4, guns("drip", at(0, 4))),
    kind("snip", small, 0.36, guns("snip", at(0, -4))),
    kind("wisp", small, 0.33, guns("wisp", at(0, -4))),
    kind("burr", mine, 0.6, []),
    kind("bubbler", medium, 1.1, guns("bubbler", at(0, -6))),
    kind("bellflower", medium, 1.4, guns("bellflower", at(0, 0), at(0, 0), at(0, -4))),
    kind("puffball", medium, 1.3, [{ id: enemy.puffball * 100 + 3, pos: at(0, -4) }], { DeathAttack: [action.spores] }),
    kind("sower", medium, 1.5, guns("sower", at(0, -6), at(0, -6), at(0, 0))),
    kind("moonmoth", medium, 1.5, guns("moonmoth", at(0, 0), at(0, -4))),
    kind("spinner", medium, 1.7, guns("spinner", at(0, -4), at(0, -4))),
    // A burr whose fuse burns down by itself, even if the player stays away
    kind("squib", mine, 0.8, guns("squib", middle), { Prefab: "Burr" }),
    kind("firefly", small, 0.32, guns("firefly", at(0, -3))),
    kind("lampbud", medium, 1.5, guns("lampbud", at(0, -4), at(0, -8)), { DeathAttack: [action.fireflies] }),
    kind("drumlily", medium, 2.4, guns("drumlily", middle, middle), { DeathAttack: [action.flinch] }),
    kind("podder", medium, 1.5, guns("podder", at(0, -6))),
    kind("grafter", medium, 1.4, guns("grafter", at(0, -4))),
    kind("rootball", obstacle, 1, []),
    kind("slab", obstacle, 1, []),
    kind("pot", obstacle, 1, []),
    kind("trellis", large, 6.6, guns("trellis", at(0, -8), at(-27, -4), at(27, -4), at(0, -8))),
    kind("planter", large, 6.3, guns("planter", at(0, 0), at(0, 0), at(0, 0), at(0, -6))),
    kind("hive", large, 7.4, guns("hive", at(0, -10), at(0, -10), at(0, -10))),

    kind("pruner", boss, 78, guns("pruner", at(0, -18)), { BossName: "Enemy_pruner" }),
    kind("bellglass", boss, 82, guns("bellglass", at(0, 0)), { BossName: "Enemy_bellglass" }),
    kind("centuryBloom", boss, 80, guns("centuryBloom", at(0, 0)), { BossName: "Enemy_centuryBloom" }),
  ],

  // Each boss has three phases, at 100, 66 and 33, and the second and third begin with a change of
  // look before the new movement. The pairs after that hold a gun number and the place it fires
  // from, so each number must exist for that boss in guns. A gun may appear twice: number 3 of the
  // bellglass sits in both eyes, and a change to it counts double. In its last phase the
  // centuryBloom fires 15 guns at once, the 14 parts of the blossoms and the thorns of gun 5.
  phases: () => [
    {
      id: enemy.pruner,
      BossSkill1: phase("pruner", 100, "toMiddle mow", [1, at(0, -18)], [2, at(0, -18)]),
      BossSkill2: phase("pruner", 66, "secondLook prowl", [3, middle], [4, at(0, 8)]),
      BossSkill3: phase("pruner", 33, "thirdLook lunge", [5, at(0, -18)], [6, at(0, -18)]),
    },
    {
      id: enemy.bellglass,
      BossSkill1: phase("bellglass", 100, "creep", [1, middle], [2, middle], [3, leftEye], [3, rightEye]),
      BossSkill2: phase("bellglass", 66, "secondLook doze", [4, middle], [5, middle], [3, leftEye], [3, rightEye]),
      BossSkill3: phase("bellglass", 33, "thirdLook creep", [6, middle], [2, middle], [4, middle]),
    },
    {
      id: enemy.centuryBloom,
      BossSkill1: phase("centuryBloom", 100, "hang", [1, middle], [2, middle]),
      BossSkill2: phase("centuryBloom", 66, "secondLook creep", [3, middle], [4, middle], [6, middle]),
      BossSkill3: phase("centuryBloom", 33, "thirdLook doze", ...blossoms.map(({ number }) => [number, middle]), [5, middle]),
    },
  ],

  // Kinds, phases, second and third refer to these guns by enemy and number, so a new number here
  // has to be carried over there. Guns of one enemy share an interval and are set apart by
  // AwakeDelay: the hedges of the trellis come every 7 seconds with delays of 2.4 and 5.9, so left
  // and right alternate every 3.5. The two blossoms do the same, 2.3 apart in 4.6. Each part of a
  // blossom is a ring of 8, thus 45 degrees from petal to petal, and gun 24 is turned to 180 + 8.5
  // = 188.5. Loop: false marks guns that don't repeat.
  guns: () => [
    hostile("petal", 1, "seeds when it opens", 9, 40, 1, fan(3, 40), { Loop: false, AwakeDelay: 0, bulletName: "EnemySeed" }),
    glance("petal", 2, { bulletName: "EnemySeed", AwakeDelay: 0.9 }),
    hostile("drip", 1, "up and over", 2.4, 26, 1, fan(3, 34), { bulletName: "Falling", Angel: 0, bulletParam: [0, -22] }),
    hostile("snip", 1, "opens and closes", 2.4, 46, 1, pattern("Fold", 6, 0.3, 3, 44), { bulletName: "TurnBack", resumeTime: 1.6, bulletParam: [2.4, 0] }),
    hostile("wisp", 1, "waits, then comes", 2.6, 30, 1, fan(2, 50), { bulletName: "Turncoat", pauseTime: 0.5, resumeTime: 0.9, bulletParam: [64] }),
    hostile("bubbler", 1, "bubbles", 2.8, 26, 1, fan(5, 26), { bulletName: "Bubble", bulletParam: [0.5, 0.7, 0.5, 2.4] }),
    hostile("bellflower", 1, "opens on the left", 3.8, 36, 1, pattern("OpenLeft"), { bulletName: "EnemySeed" }),
    hostile("bellflower", 2, "opens on the right", 3.8, 36, 1, pattern("OpenRight"), { bulletName: "EnemySeed", AwakeDelay: 2.7 }),
    burst("bellflower", 3),
    burst("grafter", 1),
    hostile("puffball", 1, "pollen", 9, 70, 1, lines(1, 0), { Loop: false, AwakeDelay: 0, bulletName: "SporeCloud", accSpeed: 26, MinSpeed: 0.01, bulletParam: [8.5, 0.7], releaseTime: 4.5 }),
    hostile("puffball", 2, "what flies about", 9, 30, 1, pattern("Pollen"), { Loop: false, AwakeDelay: 0, bulletName: "EnemySeed" }),
    burst("puffball", 3, { bulletName: "EnemySeed" }),
    hostile("sower", 1, "furrows", 6.8, 30, 1, pattern("Overtake"), { bulletName: "EnemySeed" }),
    hostile("sower", 2, "furrows towards the player", 6.8, 34, 1, pattern("AimedOvertake"), { bulletName: "EnemySeed", AwakeDelay: 4.2 }),
    hostile("sower", 3, "a seed where you are", 3.4, 0.1, 1, pattern("Strike", 1, 1, 0), { bulletName: "Trap", AwakeDelay: 2.4, bulletParam: [0.3, 2, 0.3, 2.6], releaseTime: 2.4 }),
    hostile("spinner", 1, "a net", 5.6, 30, 1, fan(3, 11), { bulletName: "Netted", bulletParam: [1, 3, 0.2, 3, 0.2, 2, 0, 40] }),
    hostile("spinner", 2, "a web", 5.6, 34, 1, pattern("Web"), { bulletName: "EnemySeed", AwakeDelay: 3.6 }),
    hostile("moonmoth", 1, "moons", 6, 20, 1, ring(5), { bulletName: "Moon", bulletParam: [0, 17, 100], releaseTime: 5.6, AwakeDelay: 0.4 }),
    burst("moonmoth", 2),
    hostile("squib", 1, "burns down", 9, 1, 0, pattern("Effect", 1, action.fuse), { Loop: false, bulletName: "", SEffectName: "", AwakeDelay: 4 }),
    hostile("firefly", 1, "flies out, then looks around", 3, 38, 1, fan(2, 70), { bulletName: "EnemyLateMissile", accTurn: 45, releaseTime: 4.2, bulletParam: [0, 0.8, 200] }),
    hostile("lampbud", 1, "a lantern", 5.6, 40, 1, pattern("Picture"), { bulletName: "EnemySeed" }),
    hostile("lampbud", 2, "sputters", 5.6, 40, 1, pattern("Sparks"), { bulletName: "EnemySeed", AwakeDelay: 3.6 }),
    hostile("drumlily", 1, "a beat that swells", 4.2, 1, 1, swell, { bulletName: "Swell", AwakeDelay: 3.5 }),
    hostile("drumlily", 2, "a beat that swells, announced", 4.2, 1, 1, announceAround("swell"), { AwakeDelay: 2.8 }),
    hostile("podder", 1, "pods that burst", 4, 84, 1, fan(2, 44), { bulletName: "Pod", accSpeed: -34, MinSpeed: 0.01, bulletParam: [12, 0, 0, 3, 0], releaseTime: 5 }),
    hostile("trellis", 1, "vines", 4, 40, 1, pattern("Vines"), { bulletName: "EnemySeed" }),
    hostile("trellis", 2, "a hedge on the left", 7, 110, 1, lines(1, 0), { bulletName: "Bramble", accSpeed: 58, MinSpeed: 0.01, bulletParam: [0.2, 38, 5], releaseTime: 4, AwakeDelay: 2.4 }),
    hostile("trellis", 3, "a hedge on the right", 7, 110, 1, lines(1, 0), { bulletName: "Bramble", accSpeed: 58, MinSpeed: 0.01, bulletParam: [0.2, 38, 5], releaseTime: 4, AwakeDelay: 5.9 }),
    burst("trellis", 4),
    hostile("planter", 1, "turning pots", 4.6, 22, 1, fan(2, 50), { bulletName: "Carousel" }),
    hostile("planter", 2, "a ring", 4.6, 40, 1, pattern("Ring"), { bulletName: "EnemySeed", AwakeDelay: 3.2 }),
    hostile("planter", 3, "waters itself", 3, 1, 0, pattern("Effect", 1, action.tend), { bulletName: "", SEffectName: "" }),
    burst("planter", 4),
    hostile("hive", 1, "swarms that part", 3.2, 34, 1, fan(2, 44), { bulletName: "Cluster" }),
    hostile("hive", 2, "bees look around first", 3.2, 40, 1, ring(6), { bulletName: "TurncoatHeavy", AwakeDelay: 2.4, pauseTime: 0.5, resumeTime: 0.8, bulletParam: [62], bulletTriggerTime: "2" }),
    burst("hive", 3),

    hostile("pruner", 1, "hedges with alleys between them", 4.4, 46, 1, pattern("Fold", 49, 0.16, 7, 26), { bulletName: "TurnBack", resumeTime: 5, bulletParam: [1.2, 0] }),
    hostile("pruner", 2, "a snip, past both sides of the player", 4.4, 74, 1, aimedFan(2, 14, 3, 0.12), { bulletName: "EnemyShard", AwakeDelay: 3.4 }),
    hostile("pruner", 3, "cuttings that remember who cut them", 3.6, 42, 1, ring(9, 2, 0.5), { bulletName: "Turncoat", pauseTime: 0.9, resumeTime: 0.8, bulletParam: [72] }),
    hostile("pruner", 4, "leaves thrown into the air", 3.6, 50, 1, fan(9, 4.5), { bulletName: "Falling", Angel: 0, bulletParam: [0, -34], AwakeDelay: 2.6 }),
    hostile("pruner", 5, "hares", 2.2, 50, 1, pattern("Topiary", 1, 0, 0, 4.6, 4.6, 1, 0, 0), { bulletName: "EnemySeed" }),
    hostile("pruner", 6, "leverets", 4.4, 72, 1, pattern("Topiary", 1, 0, 0, 3, 3, 1, 0, 0), { bulletName: "EnemySeed", AwakeDelay: 1.9 }),

    hostile("bellglass", 1, "bubbles", 3.2, 34, 1, fan(5, 22), { bulletName: "Bubble", bulletParam: [0.5, 0.8, 0.5, 2.6] }),
    hostile("bellglass", 2, "bubbles between them", 3.2, 34, 1, fan(4, 22), { bulletName: "Bubble", bulletParam: [0.5, 0.8, 0.5, 2.6], AwakeDelay: 2.4 }),
    hostile("bellglass", 3, "drops from the sluice", 3.2, 64, 1, aimed(3, 0.16), { AwakeDelay: 1.6 }),
    hostile("bellglass", 4, "breathes out, and in", 8.8, 1, 1, ring(48), { bulletName: "Breath", releaseTime: 8.5, bulletParam: [0, 124, 8] }),
    hostile("bellglass", 5, "and again, the other way round", 8.8, 1, 1, ring(48), { bulletName: "Breath", releaseTime: 8.5, bulletParam: [0, 124, -8], AwakeDelay: 5.2 }),
    hostile("bellglass", 6, "the water rises", 3, 42, 1, pattern("Waves"), { bulletName: "EnemySeed" }),

    hostile("centuryBloom", 1, "buds that close and open on their way", 3, 1, 1, pattern("Implosion", 22, 22, 1, 0, 48, 34, 34, 27, 27, 0.1, 0.1), { bulletName: "Bud" }),
    hostile("centuryBloom", 2, "thorns", 3, 66, 1, aimedFan(3, 20, 2, 0.16), { bulletName: "EnemyShard", AwakeDelay: 2.3 }),
    hostile("centuryBloom", 3, "seed heads", 3.4, 28, 1, fan(3, 46), { bulletName: "Carousel" }),
    // Two guns fire by turns, so that the bullets of each gun are gone before it fires again. Otherwise the chain between the bullets would also connect old and new ones.
    ...[0, 1].map(turn => hostile("centuryBloom", 4 + 2 * turn, "a garland across the player's way", 6.8, 40, 1, aimedFan(2, 24), { bulletName: "Chained", AwakeDelay: 2.6 + 3.4 * turn, bulletParam: [1 + turn, 3, 0.2, 3, 0.2] })),
    hostile("centuryBloom", 5, "thorns between the petals", 4.6, 70, 1, aimed(4, 0.14), { bulletName: "EnemyNeedle", AwakeDelay: 2.1 }),
    ...blossoms.map(({ number, turn, speed, wait }) => hostile("centuryBloom", number, "a part of each petal", 4.6, speed, 1, ring(8), { bulletName: turn === 0 ? "EnemyOrb" : "EnemySeed", Angel: 180 + turn, AwakeDelay: wait })),
  ],

  // Several fountains of bullets stand side by side, and aimed bullets fly at a player who waits between two bubbles.
  second: () => [
    tuned("crew", { ways: 1.7, every: 0.5 }),
    tuned("spinner", { ways: 1 }),
    tuned("snip", { ways: 1, every: 0.6 }),
    tuned("grafter", { ways: 2 }),
    tuned("bellflower", { ways: 2 }, 3),
    tuned("bellflower sower", { every: 0.5 }, 1, 2),
    tuned("planter", { every: 0.5 }, 2),
    tuned("trellis", { every: 0.5 }, 1),
    // Guns 4 and 5 of the bellglass, his breath, fire together with the drops, so they get only a few more bullets.
    tuned("bellglass", { ways: 1.1 }, 4, 5),
    instead("drip", 1, "a fountain, up and over", 2.2, 26, 1, fan(5, 24), { bulletName: "Falling", Angel: 0, bulletParam: [0, -22] }),
    extra("bubbler", at(0, -6), "drops between the bubbles", 2.8, 44, 1, aimed(2, 0.4), { bulletName: "EnemySeed", AwakeDelay: 1.4 }),
    extra("pruner", nose, "clippings in rows", 2.4, 30, 1, lines(4, 26), { bulletName: "EnemySeed", AwakeDelay: 2 }),
    extra("bellglass", middle, "drops that run in threads", 3.6, 34, 1, spread(5, 26, 4, 5), { AwakeDelay: 2.2 }),
    extra("centuryBloom", middle, "pollen in spokes", 3.6, 30, 1, ring(12, 3, 0.3), { bulletName: "EnemySeed", AwakeDelay: 2.4 }),
  ],

  // Many enemies fire small rings of bullets that overlap, and the player has to move from one ring into the next.
  third: () => [
    tuned("crew", { every: 0.45 }),
    tuned("drip", { ways: 1.5 }),
    tuned("snip", { ways: 1.5 }),
    tuned("spinner", { ways: 1, every: 0.5 }),
    tuned("bellglass", { ways: 1.3 }),
    tuned("bellflower sower", { every: 0.4 }, 1, 2),
    tuned("planter", { every: 0.4 }, 2),
    tuned("trellis", { every: 0.4 }, 1),
    instead("petal", 2, "a small blossom", 3, 30, 1, aimedFan(7, 51), { bulletName: "EnemySeed", AwakeDelay: 0.9 }),
    extra("bubbler", at(0, -6), "drops between the bubbles", 2.8, 40, 1, aimed(3, 0.4), { bulletName: "EnemySeed", AwakeDelay: 1.4 }),
    extra("pruner", nose, "a hedge that is open towards the player", 3.4, 34, 1, gate(44, 40), { bulletName: "EnemySeed", AwakeDelay: 2 }),
    extra("bellglass", middle, "a drain", 5, 34, 1, arms(3, 13, 12, 0.28), { AwakeDelay: 2.2 }),
    extra("centuryBloom", middle, "tendrils", 4, 32, 1, lines(5, 22, 5, 0.3), { bulletName: "EnemySeed", AwakeDelay: 2.4 }),
  ],
});
