/*
 * Parses the row's curve text into points once, in InitMove, and gives each member found a walker
 * over those points. The parent stands at the first point, and the walkers move relative to it.
 * Move then advances the walkers whose start time has come.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Lets the enemies of a team fly from point to point, starting one after another. If the points are at equal distances, the speed is even.</summary>
public sealed class AveCurveMove : PathMove
{
    private readonly List<AveCurveComponent> components = [];
    private float elapsed;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        var points = ParseCurvePoints(row.Curve);
        pTrans.LocalPosition = new Vector3(points[0], 0);
        for (var i = 0; i < places.Length; i++)
        {
            // A place without a transform leaves no gap in the start times, because those follow
            // the list of walkers.
            if (GetMemberTransform(i) is not { } transform)
                continue;
            var walker = GetOrAddWalker<AveCurveComponent>(transform);
            walker.InitCurve(points, duration, FacesMoveDirection, WalkerMode);
            components.Add(walker);
        }
    }

    public override void Move(float elapsed)
    {
        this.elapsed += elapsed;
        var startInterval = Values[4];
        var startedCount = 0;
        // With an interval of 0.5, a total of 1.2 exceeds 0, 0.5 and 1.0, so three walkers have
        // started. Dead ones still count, which keeps later start times unchanged.
        for (; startedCount < components.Count && this.elapsed > startInterval * startedCount; startedCount++)
            if (components[startedCount].IsAlive())
                components[startedCount].Move(elapsed);
        if (startedCount == components.Count)
            UpdateRemainingPasses(elapsed);
    }

    private static Vector2[] ParseCurvePoints(string text)
    {
        var numbers = Array.ConvertAll(text.Split('|'), static entry => float.Parse(entry, NumberStyles.Float, CultureInfo.InvariantCulture));
        // "0|5|10|5" gives (0, 5) and (10, 5); an unpaired last number is dropped.
        var points = new Vector2[numbers.Length / 2];
        for (var i = 0; i < points.Length; i++)
            points[i] = new Vector2(numbers[2 * i], numbers[2 * i + 1]);
        return points;
    }
}
