/*
 * Flies the team as one body: InitMove builds a spline from the row's text and gives it to a
 * walker on the team's transform, which Move then asks for each position.
 */
namespace Proj_pavik;

/// <summary>Moves a whole team of enemies along a spline.</summary>
public sealed class CurveMove : PathMove
{
    private const int MinValuesToStartAtTeamPosition = 5;

    private CurveComponent component = null!;
    private BezierSpline? spline;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        spline = BezierSpline.CreateFromText(row.Curve);
        // Only the presence of a fifth value counts, not its size: it shifts the spline so that
        // its start lies on the team.
        if (Values.Length >= MinValuesToStartAtTeamPosition)
            spline.Transform.Position += pTrans.Position - spline.GetPoint(0);
        component = GetOrAddWalker<CurveComponent>(pTrans);
        component.InitCurve(spline, duration, FacesMoveDirection, WalkerMode, placesAtStart: true);
    }

    public override void Move(float elapsed)
    {
        pTrans.LocalPosition = component.Move(elapsed);
        UpdateRemainingPasses(elapsed);
    }

    public override void OnDestroy() => spline?.CanDestroy();
}
