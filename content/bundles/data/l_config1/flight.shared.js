// Shared parts for the flight of teams. The battle area is 108 wide and about 192 high around the origin.

const type = named({
  rows: MoveActionType.RectangleFormation, places: MoveActionType.FixedPosFormation, anywhere: MoveActionType.RandomPosFormation,
  turnTo: MoveActionType.RotToTargetAngle, face: MoveActionType.RotToPlayerAngle, spin: MoveActionType.EnemyRot,
  stay: MoveActionType.NotMove, goTo: MoveActionType.WorldPosMove, fly: MoveActionType.WorldDirectionMove, ahead: MoveActionType.LocalDirectionMove,
  swing: MoveActionType.LocalPingPongMove, surge: MoveActionType.LocalPingPongAccMove, gather: MoveActionType.LocalPosMove, loop: MoveActionType.WorldLoopMove,
  lead: MoveActionType.CurveMove, curve: MoveActionType.CurveSingleMove, along: MoveActionType.AveCurveMove, curveIn: MoveActionType.CurveWithFormation,
  charge: MoveActionType.SortieMoveAction, raid: MoveActionType.SortieBackMoveAction, follow: MoveActionType.FollowPlayerMoveAction, mirror: MoveActionType.MirrorMoveAction,
  again: MoveActionType.ReIndexAction, leave: MoveActionType.EnemyClearAction, shoot: MoveActionType.StopWeaponByTime,
  act: MoveActionType.MA_DoAction, actInTurn: MoveActionType.MA_DoDelayAction,
  roam: MoveActionType.MA_RandomMove,
});

const step = (id, kind, MoveTime, values, more) => ({ id: moves[id], moveActionType: type[kind], NeedWaitFinsih: true, MoveTime, values, ...more });
/**
 * A point without a third number gets a wait of 0, so [10, 50] with 2 seconds each becomes 10, 50,
 * 0, 2.
 */
const loop = (id, secondsEach, ...points) => step(id, "loop", 3600, points.flatMap(([x, y, wait]) => [x, y, wait ?? 0, secondsEach]));
/**
 * Only x changes sign and the order stays, so both paths can be flown side by side in step.
 */
const mirrored = points => points.map(([x, y]) => [-x, y]);

// Returns a smooth path through the points. It is divided into pieces of the same length, because enemies take the same time for each piece.
const pieces = 40;
/**
 * A Catmull-Rom curve: t = 0 gives b and t = 1 gives c, while a and d only bend the way between
 * them.
 */
const between = (a, b, c, d, t) => 0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3);
const smooth = points => {
  // The ends are doubled because each stretch needs a neighbour on both sides. At least two points
  // are needed.
  const all = [points[0], ...points, points.at(-1)];
  // k stops at 39, since the next stretch begins with the same point. Only the very last point has
  // to be added.
  const fine = points.slice(1).flatMap((_, i) => range(0, 39).map(k => [0, 1].map(axis => between(...all.slice(i, i + 4).map(point => point[axis]), k / 40))));
  fine.push(points.at(-1));
  // The length of the way up to each sample, with the same indices as "fine".
  const passed = [0];
  fine.slice(1).forEach(([x, y], i) => passed.push(passed[i] + Math.hypot(x - fine[i][0], y - fine[i][1])));
  return range(0, pieces).map(piece => {
    // Piece 0 would find sample 0, which has none before it. The 0.001 keeps rounding from hiding
    // the last sample.
    const next = Math.max(1, passed.findIndex(way => way >= passed.at(-1) * piece / pieces - 0.001));
    // With samples at 20 and 30, a target of 25 gives 0.5.
    const share = (passed.at(-1) * piece / pieces - passed[next - 1]) / (passed[next] - passed[next - 1]);
    return [0, 1].map(axis => round(fine[next - 1][axis] + (fine[next][axis] - fine[next - 1][axis]) * share, 1));
  });
};
/**
 * The curve has 41 points, one more than the pieces, written as x|y|x|y.
 */
const path = (id, seconds, gap, ...points) => step(id, "along", seconds, [seconds, 1, 0, 1, gap], { Curve: smooth(points).flat().join("|") });

// Returns the path as a single spline, for the steps that need this format.
const spline = (...points) => {
  const all = [points[0], ...points, points.at(-1)];
  const bends = points.slice(1).flatMap((to, i) => {
    const [before, from, , after] = all.slice(i, i + 4);
    // Two Bézier handles and the end point, which give the same curve as "between".
    return [[0, 1].map(axis => from[axis] + (to[axis] - before[axis]) / 6), [0, 1].map(axis => to[axis] - (after[axis] - from[axis]) / 6), to];
  });
  const flat = [points[0], ...bends].flatMap(([x, y]) => [round(x, 1), round(y, 1), 0]);
  // Three points make 1 + 2 * 3 = 7 entries, which is 3 * 3 - 2.
  return [0, 3 * points.length - 2, points.length, 1, 0, 0, ...flat, ...points.map(() => 1)].join("|");
};
