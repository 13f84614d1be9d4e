// The third chapter, an old observatory that attacks intruders. A line shows where each laser will strike, and all guns and teams keep to the same beat.

// Guns fire and teams move on at whole beats.
const beat = 0.8;
/**
 * Rounding removes the error of binary fractions: 3 * 0.8 gives 2.4000000000000004, but beats(3)
 * gives 2.4. Many times in this chapter are written out in seconds, such as the pauses of 0.8, 1.6
 * and 2.4 between teams, or the 1.2 of the maestro's notes, which is one and a half beats. They
 * don't follow when the beat changes and have to be adapted by hand.
 */
const beats = count => round(count * beat, 1);

// A team that rests at each place and jumps on to the next at the beat
const jump = 0.3;
/**
 * Each point becomes four numbers: x, y, the rest and the jump. With a beat of 0.8 the last two
 * are 0.5 and 0.3 seconds, so a place takes exactly one beat. The jump has to stay shorter than
 * the beat, or no time is left for the rest. The count is in beats and therefore also in places;
 * if it is higher than the number of points, the team begins again at the first.
 */
const toBeat = (name, count, ...points) => step(name, "loop", beats(count), points.flatMap(([x, y]) => [x, y, round(beat - jump, 1), jump]));

// A thin laser, and the line that announces where it will strike
const cut = (who, number, remark, every, seconds, first, last = first, more = {}) => [
  hostile(who, number, remark, every, 1, 1, sweeps("Laser", 3, announced, seconds, first, last), more),
  hostile(who, number + 1, `${remark}, announced`, every, 1, 1, announce("Warning"), { Angel: first, ...more }),
];

// What its guns sound like, by the numbers of MyAudioInfo
const tick = { ShotSounds: 3101 }, tock = { ShotSounds: 3102 }, bell = { ShotSounds: 3103 }, gong = { ShotSounds: 3104 };

// Bars of three bullets, from the field's upper edge
const notes = (...places) => pattern("Places", 1, 0, ...places.flatMap(x => [x - 4, 92, x, 92, x + 4, 92]));

// The hand of a clock: twelve beams, each a little further to one side or the other
const strokes = beside => sweeps("PiercingBeam", 12, ...range(0, 11).flatMap(i => {
  // The offsets repeat after four beams. With -11 the beams point to 161, 169, 177 and 169, three
  // times over; with 11 they point to 183, 191, 199 and 191. So neither hand of the meridian
  // crosses the direction straight down, and 6 degrees remain between their nearest beams. The
  // angle is given twice below, as start and end, so a beam stands still while it burns.
  const angle = 180 + beside + [-8, 0, 8, 0][i % 4];
  return [announced, 0.3, angle, angle];
}));

// Where the maestro's batons end when they strike down
const leftBaton = at(-16, -18), rightBaton = at(16, -18);

chapter({
  id: 3,
  name: "brassObservatory",
  maxLevel: 120,

  // Teams that fly along with the waves that the infinity mode borrows from this chapter
  escorts: { large: ["carillon guard", "astrolabe guard"], small: "comet flank" },
  beat,

  // Small, medium and large ones, then bosses
  enemies: {
    pinion: 2101, tick: 2102, fob: 2103, quill: 2104,
    plumb: 2201, metronome: 2202, sextant: 2203, prism: 2204, comet: 2205,
    gnomon: 2206, bellpull: 2207, heliograph: 2208, governor: 2209,
    telescope: 2301, carillon: 2302, astrolabe: 2303,
    cogwheel: 2401, shutter: 2402,
    maestro: 2901, orrery: 2902, meridian: 2903,
  },

  plans: {
    // The team moves step by step, to the side and down.
    tock: { count: [5, 3, 2], steps: size => [`line${size}`, "toMiddle", "tock", "cease", "away", "leave"] },
    escapement: { count: [6, 4, 2], steps: size => [`column${size}`, "escapement", "drop", "leave"] },

    // Obstacles
    saws: { count: [1, 1, 2], steps: () => ["apart", "sink", "leave"] },
    pendulum: { count: [1, 1, 1], steps: () => ["toHeart", "swingWide", "rise", "leave"] },
    noon: { count: [2, 2, 2], steps: () => ["apart", "toDial", "castShadow", "rise", "leave"] },
    gate: { count: [1, 1, 2], steps: () => ["apart", "toShade", "openAndShut", "rise", "leave"] },
  },

  steps: {
    // Nine beats for four places: the team goes round twice and then stands at the first place
    // again, so it is back in the middle when "cease" and "away" follow. With eight beats it would
    // end at the side, at -14.
    tock: name => toBeat(name, 9, [0, 56], [14, 56], [0, 56], [-14, 56]),
    // Six places for six beats, so the path is run once, without a jump back to the top. The team
    // changes between -12 and 12 and goes 16 down each time: (-12, 78), (12, 62), (-12, 46) and so
    // on to (12, -2). A further place needs a further beat, or it is never reached.
    escapement: name => toBeat(name, 6, ...range(0, 5).map(i => [i % 2 === 0 ? -12 : 12, 78 - 16 * i])),
    // Two places, 27 to each side of the middle. The plans that use this step, saws, noon and
    // gate, have at most two members; a larger team would need more places here. The step takes no
    // time, so the next one starts at once.
    apart: name => step(name, "places", 0, [-27, 0, 27, 0]),
    // Ten beats are 8 seconds, so a fall of 240 goes at 30 a second. Time and distance have to
    // change together to keep this pace.
    sink: name => step(name, "fly", beats(10), [0, -240, 0]),
    // Takes 2.4 seconds to the place around which "swingWide" then moves the obstacle. The plan
    // doesn't need "apart", because its team is a single obstacle.
    toHeart: name => step(name, "goTo", beats(3), [0, -8, 0]),
    // Six beats hold three spans of two beats, so the swing ends with a whole span, and "rise"
    // starts from where the swing began. If the two times no longer fit, the obstacle leaves from
    // somewhere at the side.
    swingWide: name => step(name, "swing", beats(6), [40, 0, beats(2)]),
    // Takes 1.6 seconds to a height of 28, well below the field's upper edge at 92. The shutters
    // keep this height afterwards, because "openAndShut" has 0 as its second number and only moves
    // them sideways.
    toShade: name => step(name, "goTo", beats(2), [0, 28, 0]),
    // The same movement as "swingWide", but with 9 in place of 40, so the shutters stay close to
    // the places that "apart" gave them. Eight beats are four spans of two beats, so this step
    // ends with a whole span too.
    openAndShut: name => step(name, "swing", beats(8), [9, 0, beats(2)]),
    // Two obstacles move by turns between a low place and one further down.
    toDial: name => step(name, "goTo", beats(3), [0, -10, 0]),
    // Three beats of rest and one of movement make four for each place. The gnomon's blade and its
    // warning also come every four beats, so they meet the same point of the movement each time.
    // Eleven beats are two such turns and one more rest, so the step ends before another move
    // begins. When one of these times changes, the others have to follow.
    castShadow: name => step(name, "loop", beats(11), [[0, -26], [0, -10]].flatMap(([x, y]) => [x, y, beats(3), beats(1)])),
    // Three plans end with this step, from heights between 28 and -26. Even from the lowest, 140
    // further up is 114, beyond the field's upper edge at 92, so the obstacle is out of the field
    // when "leave" comes. A plan that ends below -48 would need a longer way.
    rise: name => step(name, "fly", beats(3), [0, 140, 0]),

    // Bosses move on between their strokes.
    pendulum: name => loop(name, beats(2), [-22, 58], [0, 50], [22, 58], [0, 50]),
    // 0.3 and 2.1 seconds make 2.4 for each place. That is half the batons' interval of 4.8, and
    // their delays of 1.2 and 3.6 also lie 2.4 apart, so the maestro changes his place once
    // between a left and a right stroke. The whole loop takes 9.6 seconds, two rounds of both
    // batons.
    bows: name => loop(name, 0.3, [0, 58, 2.1], [18, 54, 2.1], [0, 58, 2.1], [-18, 54, 2.1]),
    // 0.6 and 3 seconds make 3.6, the interval of all guns in this phase, so each place gets one
    // set of five strikes and one laser. The laser comes 1.8 seconds after the strikes begin, as
    // the delays of 4.2 and 2.4 show.
    alarm: name => loop(name, 0.6, [-18, 56, 3], [18, 56, 3], [0, 60, 3]),
    // Twelve points on an ellipse around (0, 52), 30 degrees apart. As x uses the sine, the path
    // begins at the top with (0, 60) and goes on through (22, 52) at i = 3, (0, 44) at i = 6 and
    // (-22, 52) at i = 9. The range stops at 11, because 12 would repeat the first point and hold
    // the orrery there for a beat. A round takes 9.6 seconds, four shots of the guns that fire
    // every 2.4.
    orbit: name => loop(name, beats(1), ...range(0, 11).map(i => [round(22 * Math.sin(i * Math.PI / 6), 1), round(52 + 8 * Math.cos(i * Math.PI / 6), 1)])),
    // One way takes 3.6 seconds and a round 7.2, which doesn't fit the 4.8 seconds of the echelon
    // and the flare. So these come at another moment of the path each time, and the series repeats
    // after 14.4 seconds.
    glide: name => loop(name, 3.6, [-26, 52], [26, 52]),
    // 2 and 5.2 seconds make 7.2, the interval of the beam and of the eight strikes, so the orrery
    // changes sides once for each set of both. With another sum, the beam would begin now during a
    // stay and now on the way.
    syzygy: name => loop(name, 2, [-16, 56, 5.2], [16, 56, 5.2]),
    // Each way takes 3.2 seconds and a round 6.4, the interval of the chasing beam and the
    // mirrored lasers. So both begin at the same point of the path in each round, while the twelve
    // hours, fired every 3.2 seconds, come once on each way.
    stare: name => loop(name, beats(4), [-20, 56], [20, 56]),
    // 0.8 and 5.6 seconds make 6.4, the interval of both hands, so they close once on each side.
    // There is also a plan called "noon", as with "tock", "escapement" and "pendulum". A wave
    // names plans and a phase names steps, so this one moves the meridian and the plan moves the
    // gnomons.
    noon: name => loop(name, 0.8, [-14, 56, 5.6], [14, 56, 5.6]),
    // 1.4 and 13 seconds make 14.4, the interval of both sets of twelve strokes, so the meridian
    // moves once for each set and the move can fall into the pause after it. More or longer beams
    // need a longer stay here and a longer interval in both guns.
    midnight: name => loop(name, 1.4, [-12, 58, 13], [12, 56, 13]),
  },

  missions: [
    {
      name: "firstTick", place: "Dial",
      finds: [[item.kestrelPlans, 30], [item.fennelBadges, 20], [item.lamplighterPlans, 30]],
      waves: [
        ["pinion tock", 2.4, "pinion escapement", 2.4, "pinion loop", 2.4, "pinion dive", 2.4, "tick flank"],
        ["tick tock", 2.4, "pinion left", 2.4, "pinion right", 2.4, "tick line"],
        ["metronome guard", 1.6, "pinion wheel", 2.4, "tick escapement", 2.4, "pinion hook", 2.4, "tick port"],
        ["metronome flank", 1.6, "peddler snake", 0.8, "tick port", 2.4, "tick starboard", 2.4, "tick line"],
        ["tick block", 2.4, "pinion escapement", 2.4, "pinion pool", 2.4, "tick vee"],
        ["comet guard", 1.6, "tick wheel", 2.4, "pinion shower", 2.4, "tick tock", 2.4, "tick flank"],
        ["metronome flank", 1.6, "pinion parade", 1.6, "tick flank", 2.4, "pinion snake", 2.4, "tick escapement", 2.4, "tick line"],
        ["comet flank", 1.6, "tick escapement", 2.4, "pinion wheel", 2.4, "tick port", 2.4, "pinion loop", 2.4, "tick dive", 2.4, "tick flank"],
        ["carillon guard", 1.6, "tick wheel", 2.4, "tick escapement", 2.4, "pinion loop", 0.8, "pinion pool", 2.4, "tick tock", 2.4, "tick starboard"],
      ],
    },
    {
      name: "plumbLines", place: "Dial",
      finds: [[item.wickBadges, 30], [item.bobbinPieces, 20], [item.thistlePlans, 30]],
      waves: [
        ["plumb flank", 1.6, "pinion left", 1.6, "pinion right", 2.4, "pinion escapement", 2.4, "tick starboard"],
        ["plumb guard", 2.4, "tick escapement", 2.4, "pinion hook", 2.4, "quill vee"],
        ["plumb tock", 3.2, "pinion shower", 1.6, "pinion shower", 2.4, "tick dive", 2.4, "tick flank"],
        ["peddler loop", 0.8, "plumb guard", 1.6, "pinion right", 2.4, "tick port", 2.4, "quill line"],
        ["comet flank", 1.6, "plumb line", 2.4, "pinion pool", 2.4, "tick parade", 1.6, "plumb shadow", 2.4, "tick port"],
        ["metronome flank", 1.6, "tick wheel", 2.4, "plumb flank", 3.2, "pinion escapement", 2.4, "pinion left", 2.4, "quill starboard"],
        ["plumb shadow", 1.6, "plumb tock", 2.4, "pinion right", 2.4, "tick tock", 2.4, "tick vee"],
        ["carillon guard", 1.6, "plumb tock", 2.4, "tick escapement", 2.4, "plumb flank", 2.4, "pinion loop", 2.4, "tick left", 2.4, "quill starboard"],
      ],
    },
    {
      name: "sawteeth", place: "Wheelwork",
      finds: [[item.bobbinPieces, 30], [item.isoldeBadges, 20], [item.boBadges, 30]],
      waves: [
        ["cogwheel saws", 1.6, "pinion left", 2.4, "pinion right", 2.4, "quill line"],
        ["quill sortie", 3.2, "pinion escapement", 2.4, "pinion hook", 2.4, "pinion right", 2.4, "tick port"],
        ["tick tock", 1.6, "cogwheel saws", 2.4, "pinion loop", 2.4, "quill starboard"],
        ["peddler hook", 0.8, "cogwheel pendulum", 0.8, "pinion pool", 2.4, "pinion left", 2.4, "plumb flank", 2.4, "tick vee"],
        ["astrolabe guard", 1.6, "quill stoop", 1.6, "tick port", 2.4, "tick starboard", 2.4, "pinion hook", 2.4, "quill flank"],
        ["metronome flank", 1.6, "quill left", 3.2, "cogwheel saws", 0.8, "pinion shower", 3.2, "pinion hook", 2.4, "tick wheel", 2.4, "tick line"],
        ["carillon guard", 1.6, "tick line", 0.8, "cogwheel pendulum", 2.4, "pinion snake", 2.4, "quill port", 2.4, "quill flank"],
        ["plumb guard", 0.8, "cogwheel saws", 0.8, "quill sortie", 2.4, "tick escapement", 1.6, "pinion snake", 1.6, "tick starboard"],
      ],
    },
    {
      name: "pendulumHall", place: "Wheelwork",
      finds: [[item.kestrelPlans, 40], [item.mothBadges, 20], [item.glimPieces, 30]],
      ...joined({ 5: "astrolabe guard", 7: "carillon guard", 8: "comet flank" }),
      waves: [
        ["metronome guard", 1.6, "pinion escapement", 2.4, "pinion left", 1.6, "metronome flank", 2.4, "tick vee"],
        ["metronome flank", 1.6, "pinion right", 1.6, "pinion hook", 2.4, "plumb flank", 2.4, "quill starboard"],
        ["quill raid", 1.6, "metronome flank", 2.4, "pinion shower", 1.6, "plumb flank", 2.4, "tick line"],
        ["peddler snake", 0.8, "cogwheel pendulum", 1.6, "tick port", 0.8, "tick starboard", 2.4, "metronome flank", 2.4, "quill flank"],
        ["metronome flank", 1.6, "quill left", 2.4, "plumb flank", 2.4, "tick sentry", 2.4, "tick starboard"],
        ["carillon guard", 2.4, "pinion left", 0.8, "pinion right", 2.4, "metronome flank", 2.4, "quill vee"],
        ["quill raid", 2.4, "plumb flank", 1.6, "tick wheel", 2.4, "metronome flank", 2.4, "tick starboard"],
        ["carillon guard", 2.4, "metronome guard", 2.4, "tick escapement", 1.6, "pinion snake", 0.8, "plumb flank", 1.6, "quill line"],
      ],
    },
    {
      name: "fiveStrikes", place: "Belfry",
      finds: [[item.core, 10], [item.spratPieces, 20], [item.core, 14]],
      ...joined({ 4: "metronome flank", 5: "comet flank" }),
      waves: [
        ["tick tock", 1.6, "quill port", 2.4, "tick escapement", 1.6, "pinion loop"],
        ["pinion left", 0.8, "tick starboard", 1.6, "pinion right", 1.6, "metronome flank", 2.4, "quill line"],
        ["peddler snake", 0.8, "plumb tock", 2.4, "pinion loop", 2.4, "quill vee"],
        ["quill sortie", 2.4, "tick flank", 1.6, "tick block", 2.4, "pinion pool"],
        ["carillon guard", 2.4, "quill line", 1.6, "plumb guard", 2.4, "tick escapement", 2.4, "pinion snake"],
        ["maestro boss"],
      ],
    },
    {
      name: "lensGallery", place: "Lenses",
      finds: [[item.odaBadges, 30], [item.tamsinBadges, 20], [item.anvilPlans, 30]],
      waves: [
        ["telescope guard", 2.4, "pinion left", 0.8, "pinion right", 2.4, "prism flank", 2.4, "tick flank"],
        ["prism flank", 1.6, "pinion escapement", 2.4, "tick hook", 1.6, "plumb flank", 2.4, "quill line"],
        ["prism tock", 2.4, "tick escapement", 1.6, "plumb flank", 1.6, "pinion snake", 2.4, "tick port"],
        ["peddler pool", 0.8, "pinion left", 2.4, "telescope guard", 1.6, "prism flank", 2.4, "quill dive", 2.4, "quill starboard"],
        ["heliograph flank", 2.4, "pinion escapement", 2.4, "prism flank", 1.6, "quill port", 1.6, "quill sortie", 2.4, "tick vee"],
        ["telescope guard", 2.4, "plumb flank", 2.4, "prism flank", 2.4, "quill hook", 2.4, "quill starboard"],
        ["prism flank", 1.6, "tick port", 0.8, "tick starboard", 1.6, "quill hook", 1.6, "metronome flank", 2.4, "tick line"],
        ["telescope flank", 3.2, "pinion snake", 2.4, "prism flank", 2.4, "pinion pool", 2.4, "quill raid", 2.4, "quill port"],
      ],
    },
    {
      name: "measuredEclipse", place: "Lenses",
      finds: [[item.spratPieces, 30], [item.wickBadges, 20], [item.tamsinBadges, 30]],
      ...joined({ 5: "metronome flank", 6: "comet flank", 7: "carillon guard" }),
      waves: [
        ["fob line", 2.4, "pinion left", 2.4, "pinion right", 3.2, "plumb flank", 2.4, "tick starboard"],
        ["tick tock", 0.8, "shutter gate", 1.6, "metronome flank", 2.4, "tick line", 2.4, "fob vee"],
        ["sextant guard", 1.6, "tick wheel", 2.4, "pinion shower", 1.6, "metronome flank", 2.4, "tick flank"],
        ["peddler hook", 0.8, "shutter gate", 0.8, "fob tock", 2.4, "metronome flank", 2.4, "fob line"],
        ["telescope guard", 0.8, "fob breath", 2.4, "pinion loop", 1.6, "sextant flank", 2.4, "tick port"],
        ["sextant guard", 1.6, "fob escapement", 2.4, "metronome flank", 1.6, "pinion pool", 2.4, "fob starboard"],
        ["gnomon noon", 2.4, "pinion left", 2.4, "bellpull flank", 2.4, "quill raid", 2.4, "tick vee"],
        ["sextant guard", 2.4, "fob block", 2.4, "sextant flank", 2.4, "tick escapement", 2.4, "metronome flank", 2.4, "fob flank"],
      ],
    },
    {
      name: "eightStrikes", place: "Lenses",
      finds: [[item.core, 12], [item.oldBellPieces, 20], [item.core, 16]],
      waves: [
        ["fob escapement", 1.6, "quill line", 1.6, "tick escapement", 1.6, "pinion snake"],
        ["comet guard", 2.4, "fob port", 1.6, "pinion hook", 2.4, "pinion left", 0.8, "pinion right"],
        ["peddler left", 0.8, "quill starboard", 1.6, "comet flank", 2.4, "tick block"],
        ["telescope guard", 2.4, "fob vee", 1.6, "plumb flank", 2.4, "pinion shower"],
        ["carillon guard", 2.4, "quill flank", 1.6, "prism guard", 2.4, "quill raid", 2.4, "pinion loop"],
        ["orrery boss"],
      ],
    },
    {
      name: "brassPlanets", place: "Wheelwork",
      finds: [[item.oldBellPieces, 30], [item.odaBadges, 20], [item.solBadges, 30]],
      waves: [
        ["astrolabe guard", 2.4, "pinion wheel", 2.4, "comet flank", 2.4, "quill vee"],
        ["governor flank", 2.4, "pinion wheel", 2.4, "comet flank", 2.4, "bellpull flank", 2.4, "tick starboard"],
        ["carillon guard", 1.6, "cogwheel pendulum", 1.6, "quill raid", 2.4, "prism flank", 2.4, "quill line"],
        ["peddler right", 0.8, "comet wheel", 1.6, "tick escapement", 2.4, "pinion pool", 2.4, "plumb flank", 2.4, "tick port"],
        ["carillon guard", 1.6, "sextant guard", 1.6, "governor flank", 2.4, "tick wheel", 2.4, "quill starboard"],
        ["astrolabe guard", 1.6, "comet flank", 1.6, "quill sortie", 2.4, "pinion escapement", 0.8, "pinion left", 2.4, "tick vee"],
        ["prism pinwheel", 1.6, "astrolabe guard", 2.4, "fob wheel", 2.4, "plumb flank", 2.4, "quill flank"],
        ["astrolabe flank", 4, "tick wheel", 2.4, "pinion left", 0.8, "pinion right", 2.4, "quill sortie", 2.4, "tick line"],
      ],
    },
    {
      name: "midnight", place: "Belfry",
      finds: [[item.core, 14], [item.glimPieces, 20], [item.core, 20]],
      waves: [
        ["pinion loop", 0.8, "fob port", 1.6, "pinion pool", 2.4, "tick escapement", 2.4, "tick wheel"],
        ["plumb flank", 2.4, "quill starboard", 1.6, "telescope guard", 2.4, "pinion shower"],
        ["peddler snake", 0.8, "fob vee", 1.6, "quill sortie", 2.4, "metronome flank", 2.4, "tick tock"],
        ["pinion left", 0.8, "cogwheel saws", 1.6, "quill flank", 2.4, "pinion right", 1.6, "astrolabe guard"],
        ["fob line", 0.8, "carillon guard", 2.4, "comet flank", 2.4, "tick wheel", 2.4, "quill hook"],
        ["meridian boss"],
      ],
    },
  ],

  // The places stand in the order of the gun numbers, so there have to be as many as the enemy has
  // guns: the plumb has three, for its laser, the warning and its burst. A laser and its warning
  // get the same place, or the line would show a path that the laser doesn't take. Obstacles have
  // no guns. A boss has just one place here, since its phases say which guns fire and from where.
  kinds: () => [
    kind("pinion", small, 0.3, guns("pinion", at(0, 0))),
    kind("tick", small, 0.34, guns("tick", at(0, -5))),
    kind("fob", small, 0.36, guns("fob", at(0, 0))),
    kind("quill", small, 0.34, guns("quill", at(0, -4))),
    kind("plumb", medium, 1.1, guns("plumb", at(0, -8), at(0, -8), at(0, -6))),
    kind("metronome", medium, 1.3, guns("metronome", at(0, -6), at(0, -6))),
    kind("sextant", medium, 1.3, guns("sextant", at(0, -3), at(0, -3), at(0, -3))),
    kind("prism", medium, 1.2, guns("prism", at(0, -7), at(0, -7))),
    kind("comet", medium, 1.2, guns("comet", at(0, -4), at(0, -4))),
    kind("gnomon", medium, 2.4, guns("gnomon", middle, middle)),
    kind("bellpull", medium, 1.4, guns("bellpull", at(0, -8), at(0, -8), at(0, -2))),
    kind("heliograph", medium, 1.3, guns("heliograph", at(0, -6), middle), { DeathAttack: [action.lastCall] }),
    kind("governor", medium, 1.5, guns("governor", middle, middle, middle), { DeathAttack: [action.standstill] }),
    kind("telescope", large, 6.1, guns("telescope", at(0, -11), at(0, 7), at(0, -8))),
    kind("carillon", large, 7, guns("carillon", at(0, -7), at(0, -7), at(0, -7))),
    kind("astrolabe", large, 7.1, guns("astrolabe", at(0, 0), at(0, -8))),
    kind("cogwheel", obstacle, 1, []),
    kind("shutter", obstacle, 1, []),

    kind("maestro", boss, 69, guns("maestro", at(0, -8)), { BossName: "Enemy_maestro" }),
    kind("orrery", boss, 73, guns("orrery", at(0, -8)), { BossName: "Enemy_orrery" }),
    kind("meridian", boss, 72, guns("meridian", at(0, -8)), { BossName: "Enemy_meridian" }),
  ],

  // Each pair is the number of a gun and the place where it sits. The maestro has guns 1 and 2,
  // then 3 to 8, then 9 to 11, and none of a boss's guns appears in two phases. The warning of a
  // laser is a gun of its own, so both have to be listed, at the same place: 5 and 6 at the left
  // baton, 7 and 8 at the right one.
  phases: () => [
    {
      id: enemy.maestro,
      BossSkill1: phase("maestro", 100, "pendulum", [1, middle], [2, middle]),
      BossSkill2: phase("maestro", 66, "secondLook bows", [3, middle], [4, middle], [5, leftBaton], [6, leftBaton], [7, rightBaton], [8, rightBaton]),
      BossSkill3: phase("maestro", 33, "thirdLook alarm", [9, middle], [10, at(0, -12)], [11, at(0, -12)]),
    },
    {
      id: enemy.orrery,
      BossSkill1: phase("orrery", 100, "orbit", [1, middle], [2, middle], [3, middle]),
      BossSkill2: phase("orrery", 66, "secondLook glide", [4, middle], [5, middle], [6, middle]),
      BossSkill3: phase("orrery", 33, "thirdLook syzygy", [7, middle], [8, middle]),
    },
    {
      id: enemy.meridian,
      BossSkill1: phase("meridian", 100, "stare", [1, middle], [2, middle], [3, middle]),
      BossSkill2: phase("meridian", 66, "secondLook noon", [4, middle], [5, middle], [6, nose]),
      BossSkill3: phase("meridian", 33, "thirdLook midnight", [7, middle], [8, middle], [9, middle]),
    },
  ],

  // Delays set the guns of a boss against each other. The maestro's first two fire every 1.6
  // seconds, after 0.4 and 1.2, so one of them comes at each beat; his rows of notes come every
  // 1.2, after 0.6 and 1.2, so they alternate every 0.6. "cut" takes two numbers, the second for
  // the warning, so the one after 5 is 7. The phases and the later parts "second" and "third"
  // refer to these numbers, so renumbering a gun means changing it there as well.
  guns: () => [
    hostile("pinion", 1, "loses teeth", beats(4), 38, 1, aimedFan(5, 28), { bulletName: "EnemySeed", AwakeDelay: beats(1) }),
    hostile("quill", 1, "signs off", beats(3), 46, 1, aimedFan(5, 16), { bulletName: "EnemyShard", AwakeDelay: beats(1) }),
    hostile("tick", 1, "four to the beat", beats(3), 56, 1, aimed(4, 0.12), { bulletName: "EnemySeed" }),
    hostile("fob", 1, "seen, unseen, seen", beats(3), 34, 1, aimedFan(2, 20), { bulletName: "Ghost" }),
    ...cut("plumb", 1, "straight down", beats(4), 0.5, 180),
    burst("plumb", 3),
    hostile("metronome", 1, "to and fro", beats(4), 46, 1, pattern("Swing")),
    burst("metronome", 2),
    hostile("sextant", 1, "measures, then cuts", beats(5), 1, 1, { ...pattern("ChasingLaser", 1, 0.25, 0.15, 3, 0, 1), bulletName: "" }),
    hostile("sextant", 2, "measures, then cuts, announced", beats(5), 1, 1, announce("AimedWarning")),
    burst("sextant", 3),
    hostile("prism", 1, "thrown back by the edges", beats(4), 48, 1, fan(4, 38), { bulletName: "Ricochet", bulletTriggerTime: "2", bulletParam: [1], FollowIns: 1 }),
    burst("prism", 2),
    hostile("comet", 1, "follows a while", beats(4), 44, 1, pattern("Missiles", 1, 0, 1, 12, 0), { bulletName: "EnemyMissile", accTurn: 40, releaseTime: 4 }),
    burst("comet", 2),
    hostile("gnomon", 1, "cuts all around", beats(4), 1, 1, blade, { ShotSounds: 2010, AwakeDelay: beats(3) }),
    hostile("gnomon", 2, "cuts all around, announced", beats(4), 1, 1, announceAround("blade"), { AwakeDelay: beats(3) }),
    hostile("bellpull", 1, "a cord that swings", beats(20), 1, 1, whip, { Loop: false, ShotSounds: 2006, AwakeDelay: beats(3) }),
    hostile("bellpull", 2, "a cord that swings, announced", beats(20), 1, 1, announce("Warning"), { Loop: false, AwakeDelay: beats(3) }),
    hostile("bellpull", 3, "notes that turn to the player", beats(4), 44, 1, pattern("Homing", 2, 0.4, 16, 1, 0), { AwakeDelay: beats(5), ...bell }),
    hostile("heliograph", 1, "flashes, thrown back by the edges", beats(5), 1, 1, { ...pattern("MirroredLaser", 1, 0.25, 0, 2, 4, 4, announced, 0.8, 152, 152), bulletName: "" }, { ShotSounds: 2006 }),
    hostile("heliograph", 2, "hides behind a pinion", beats(5), 1, 0, pattern("Effect", 1, action.escort), { Loop: false, bulletName: "", SEffectName: "", AwakeDelay: beats(4) }),
    hostile("governor", 1, "arms that shake", beats(5), 42, 1, pattern("Storm", 27, 9, 3, 20, 34, 50, 0.14, 0.2, 120), { bulletName: "EnemySeed" }),
    hostile("governor", 2, "loses its balance", beats(5), 50, 1, pattern("AimedScatter", 4, 50, 44, 60, 0.1, 0.16, 1, 1, 0), { AwakeDelay: beats(4) }),
    hostile("governor", 3, "and jolts", beats(5), 1, 0, pattern("Effect", 1, action.jolt), { bulletName: "", SEffectName: "", AwakeDelay: beats(4) }),
    hostile("telescope", 1, "a beam for each side", beats(7), 1, 1, sweeps("Beam", 14, announced, 1.6, 154, 176, announced, 1.6, 206, 184)),
    hostile("telescope", 2, "sparks beside it", beats(3), 46, 1, spread(4, 50, 1, 0), { bulletName: "EnemySeed" }),
    burst("telescope", 3),
    hostile("carillon", 1, "four peals that turn", beats(8), 42, 1, pattern("Wheel")),
    hostile("carillon", 2, "three strokes at once", beats(8), 70, 1, pattern("Echelon"), { AwakeDelay: beats(5) }),
    burst("carillon", 3),
    hostile("astrolabe", 1, "fans, each further round", beats(6), 44, 1, pattern("SpiralFan", 30, 0.3, 24, 3, 14), { bulletName: "EnemySeed" }),
    burst("astrolabe", 2),

    // The maestro begins slowly. His pendulum aims the first two guns. The next two fire rows of notes by turns, and the player can move to and fro through the gaps. The last phase has five strikes of a bell.
    hostile("maestro", 1, "tick", beats(2), 46, 1, fan(5, 14), { ParentObject: "1", FollowIns: 1, AwakeDelay: 0.4, ...tick }),
    hostile("maestro", 2, "tock", beats(2), 46, 1, fan(5, 14), { ParentObject: "1", FollowIns: 1, AwakeDelay: 1.2, ...tock }),
    hostile("maestro", 3, "notes", 1.2, 56, 1, notes(-44, -22, 0, 22, 44), { bulletName: "EnemySeed", AwakeDelay: 0.6, ...tick }),
    hostile("maestro", 4, "notes between them", 1.2, 56, 1, notes(-33, -11, 11, 33), { bulletName: "EnemySeed", AwakeDelay: 1.2, ...tock }),
    ...cut("maestro", 5, "left baton", 4.8, 0.5, 180, 180, { AwakeDelay: 1.2 }),
    ...cut("maestro", 7, "right baton", 4.8, 0.5, 180, 180, { AwakeDelay: 3.6 }),
    hostile("maestro", 9, "five strikes", 3.6, 44, 1, pattern("SpiralFan", 100, 0.4, 9, 20, 18), { AwakeDelay: 2.4, ...bell }),
    ...cut("maestro", 10, "and silence", 3.6, 0.5, 180, 180, { AwakeDelay: 4.2 }),

    // Each planet of the orrery has a gun of its own, and a beam comes when the planets stand in a line.
    hostile("orrery", 1, "a moon twinkles", 2.4, 38, 1, ring(16), { ParentObject: "2", bulletName: "Ghost" }),
    hostile("orrery", 2, "another moon", 2.4, 44, 1, ring(14), { ParentObject: "1", bulletName: "EnemySeed", AwakeDelay: 2 }),
    hostile("orrery", 3, "a constellation", 4.8, 46, 1, pattern("Constellation", 1, 0.16, 0, 4.5, 0, 1, 1), { AwakeDelay: 2 }),
    hostile("orrery", 4, "comets", 2.4, 48, 1, ring(6), { ParentObject: "3", bulletName: "Ricochet", bulletTriggerTime: "3", bulletParam: [1] }),
    hostile("orrery", 5, "echelon", 4.8, 44, 1, pattern("Echelon"), { AwakeDelay: 2 }),
    hostile("orrery", 6, "a flare", 4.8, 44, 1, pattern("Storm", 60, 6, 3, 16, 38, 46, 0.08, 0.12, 120), { AwakeDelay: 4.2 }),
    hostile("orrery", 7, "all in line", 7.2, 1, 1, sweeps("PiercingBeam", 16, announced, 1.3, 172, 188), { AwakeDelay: 1.8 }),
    hostile("orrery", 8, "eight strikes", 7.2, 44, 1, pattern("SpiralFan", 128, 0.45, 8, 16, 22.5), { AwakeDelay: 4, ...bell }),

    // The hands of the meridian show where its beams will go. After twelve beams, there is a short pause.
    hostile("meridian", 1, "what it sees burns", 6.4, 1, 1, { ...pattern("ChasingBeam", 1, 0.25, 0.3, 14, announced, 1, 8), ShotSounds: 2006 }, { bulletName: "", AwakeDelay: 4.4 }),
    hostile("meridian", 2, "glances that the walls throw back", 6.4, 1, 1, { ...pattern("MirroredLaser", 1, 0.25, 0, 2, 4, 4, announced, 0.7, 227, 223, announced, 0.7, 133, 137), ShotSounds: 2006 }, { bulletName: "", AwakeDelay: 6.4 }),
    hostile("meridian", 3, "twelve hours, three times", 3.2, 42, 1, pattern("SpiralFan", 36, 0.3, 10, 12, 30), { AwakeDelay: 1.4, ...tick }),
    hostile("meridian", 4, "left hand", 6.4, 1, 1, sweeps("PiercingBeam", 12, announced, 2.4, 130, 170), { AwakeDelay: 1.2 }),
    hostile("meridian", 5, "right hand", 6.4, 1, 1, sweeps("PiercingBeam", 12, announced, 2.4, 230, 190), { AwakeDelay: 1.2 }),
    hostile("meridian", 6, "what swings between them", 3.2, 46, 1, sweep(3, 15, 10, 0.2, 30, 8)),
    hostile("meridian", 7, "twelve strokes", 14.4, 1, 1, strokes(-11), { AwakeDelay: 0 }),
    hostile("meridian", 8, "twelve strokes of the other hand", 14.4, 1, 1, strokes(11), { AwakeDelay: 0 }),
    hostile("meridian", 9, "twelve hours and their halves", 2.85, 42, 1, pattern("SpiralFan", 24, 0.3, 15, 12, 30), gong),
  ],

  // Aimed bullets have further bullets on both sides, so a small step aside isn't enough. The maestro's guns never change their beat.
  second: () => [
    instead("pinion", 1, "teeth towards the ship and past it", beats(3), 36, 1, aimedFan(9, 26), { bulletName: "EnemySeed", AwakeDelay: beats(1) }),
    instead("tick", 1, "three rails to the beat", beats(3), 48, 1, aimedFan(3, 14, 3, 0.12), { bulletName: "EnemySeed" }),
    tuned("plumb metronome sextant prism comet telescope astrolabe", { ways: 2.4 }),
    tuned("carillon", { every: 0.6 }, 1, 2),
    tuned("maestro", { every: 1 }),
    tuned("meridian", { ways: 1 }, 3),
    extra("maestro", middle, "bar lines", beats(4), 32, 1, lines(4, 30, 3, 0.2), { AwakeDelay: beats(2), ...tock }),
    extra("orrery", middle, "dust in spokes", beats(5), 30, 1, ring(12, 3, 0.3), { bulletName: "EnemySeed", AwakeDelay: beats(3) }),
    extra("meridian", middle, "minutes", beats(5), 34, 1, spread(5, 30, 3, 5), { AwakeDelay: beats(3) }),
  ],

  // Enemies fire rings of bullets that turn inside each other, and then aimed bullets.
  third: () => [
    instead("pinion", 1, "a whole wheel of teeth", beats(3), 32, 1, aimedFan(13, 28), { bulletName: "EnemySeed", AwakeDelay: beats(1) }),
    instead("tick", 1, "an echo on both sides", beats(3), 42, 1, aimedFan(5, 13, 3, 0.2), { bulletName: "EnemySeed" }),
    instead("quill", 1, "signs off with a flourish", beats(2), 40, 1, aimedFan(9, 16), { bulletName: "EnemyShard", AwakeDelay: beats(1) }),
    tuned("fob plumb metronome sextant comet telescope carillon astrolabe", { ways: 3 }),
    tuned("prism", { ways: 2.6 }),
    tuned("carillon", { every: 0.45 }, 1, 2),
    tuned("meridian", { ways: 1, every: 1 }, 3),
    tuned("maestro", { every: 1 }),
    extra("plumb", at(0, -8), "splinters beside the line", beats(3), 34, 1, spread(5, 30, 2, 6), { bulletName: "EnemySeed", AwakeDelay: beats(2) }),
    extra("maestro", middle, "a ring that is open towards the player", beats(4), 34, 1, gate(44, 40), { AwakeDelay: beats(2), ...tick }),
    extra("orrery", middle, "a galaxy", beats(6), 34, 1, arms(3, 13, 16, 0.2), { bulletName: "EnemySeed", AwakeDelay: beats(3) }),
    // The first rings arrive when the beam has passed.
    extra("meridian 1", middle, "a clockwork of rings", beats(8), 32, 1, ring(18, 3, 0.8), { bulletName: "EnemySeed", AwakeDelay: beats(6) }),
    extra("meridian 2", middle, "a clockwork of rings", beats(5), 32, 1, ring(14, 2, 0.8), { bulletName: "EnemySeed", AwakeDelay: beats(3) }),
    extra("meridian 3", middle, "a clockwork of rings", beats(5), 32, 1, ring(14, 2, 0.8), { bulletName: "EnemySeed", AwakeDelay: beats(3) }),
  ],
});
