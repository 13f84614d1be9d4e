// The points for each of the twenty waves of a match.

export default range(1, 20).map(id => ({ id, WaveID: id, ScoreImprove: round(1 + 0.1 * (id - 1), 1), BaseScore: 500 * id }));
