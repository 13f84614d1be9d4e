/*
 * Gives each living enemy its own walker on one shared spline, in the order of the places. Move
 * starts the walkers at intervals, and the passes of the step only begin to count down once the
 * last one has started.
 */
namespace Proj_pavik;

/// <summary>Lets the enemies of a team fly along the same spline, starting one after another.</summary>
public sealed class CurveSingleMove : PathMove
{
    private const int MinValuesToStartAtTeamPosition = 6;

    private readonly List<CurveComponent> components = [];
    private BezierSpline? spline;
    private Vector3 startOffset;
    private float elapsed;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        spline = BezierSpline.CreateFromText(row.Curve);
        if (Values.Length >= MinValuesToStartAtTeamPosition)
        {
            // Stays zero in shorter rows; Move subtracts it from each point that a walker returns.
            startOffset = pTrans.Position - spline.GetPoint(0);
            spline.Transform.Position += startOffset;
        }

        pTrans.Position = spline.Transform.Position;
        for (var i = 0; i < places.Length; i++)
        {
            if (GetMemberTransform(i) is not { } transform)
                continue;
            var walker = GetOrAddWalker<CurveComponent>(transform);
            walker.InitCurve(spline, duration, FacesMoveDirection, WalkerMode, placesAtStart: true);
            components.Add(walker);
        }
    }

    public override void Move(float elapsed)
    {
        this.elapsed += elapsed;
        var startInterval = Values[4];
        // With an interval of 0.5 and 1.2 seconds elapsed, walkers 0, 1 and 2 fly, since 1.2 is
        // above 1.0 but not above 1.5. Dead walkers are not moved but still count as started, so
        // they cannot hold up the step.
        var startedCount = 0;
        for (; startedCount < components.Count && this.elapsed > startInterval * startedCount; startedCount++)
            if (components[startedCount] is var walker && walker.IsAlive())
                walker.Transform.LocalPosition = walker.Move(elapsed) - startOffset;
        if (startedCount == components.Count)
            UpdateRemainingPasses(elapsed);
    }

    public override void OnDestroy() => spline?.CanDestroy();
}
