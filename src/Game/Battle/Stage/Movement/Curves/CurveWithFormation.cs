namespace Proj_pavik;

/// <summary>Lets the enemies of a team fly along the same spline, each from where it is, into a formation at the end. They start one after another.</summary>
public sealed class CurveWithFormation : PathMove
{
    private const int FirstEndPointValueIndex = 7;

    private readonly List<CurveComponent> components = [];
    private readonly List<BezierSpline> splines = [];
    private float elapsed;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        var shift = Vector3.Zero;
        for (var i = 0; i < places.Length; i++)
        {
            if (GetMemberTransform(i) is not { } transform)
                continue;
            var spline = BezierSpline.CreateFromText(row.Curve);
            splines.Add(spline);
            spline.Transform.Position += pTrans.Position - spline.GetPoint(0);
            shift = spline.GetPoint(1) - pTrans.Position;
            spline.OffsetEnds(transform.LocalPosition, new Vector3(Values[FirstEndPointValueIndex + 2 * i], Values[FirstEndPointValueIndex + 2 * i + 1], 0));
            var walker = GetOrAddWalker<CurveComponent>(transform);
            walker.InitCurve(spline, duration, FacesMoveDirection, WalkerMode, placesAtStart: false);
            components.Add(walker);
        }

        // Moves the team to the end of the spline, and the places back by the same distance, so that the ships stay where they are.
        pTrans.Position += shift;
        foreach (var walker in components)
            walker.Transform.Position -= shift;
    }

    public override void Move(float elapsed)
    {
        this.elapsed += elapsed;
        var startInterval = Values[4];
        var finishedCount = 0;
        for (var i = 0; i < components.Count && this.elapsed > startInterval * i; i++)
            if (!components[i].IsAlive() || !MoveWalker(components[i], elapsed))
                finishedCount++;
        if (finishedCount >= components.Count)
            OnComplete();
    }

    public override void OnDestroy() => splines.ForEach(static spline => spline.CanDestroy());

    // Returns false once the enemy has arrived.
    private static bool MoveWalker(CurveComponent walker, float elapsed)
    {
        if (walker.GetProgress() < 1)
        {
            walker.Transform.Position = walker.Move(elapsed);
            return true;
        }

        walker.Transform.LocalEulerAngles = Vector3.Zero;
        return false;
    }
}
