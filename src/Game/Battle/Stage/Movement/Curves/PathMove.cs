namespace Proj_pavik;

/// <summary>The base of steps in which enemies fly along a path. It knows how long one pass takes, and after how many passes the step is done.</summary>
public abstract class PathMove : MoveActionBase
{
    private const float EndlessPasses = -1;

    private float passesLeft;

    /// <summary>How many seconds the whole path takes.</summary>
    protected float duration { get; private set; }

    protected bool FacesMoveDirection => Values[1] == 1;

    protected SplineWalkerMode WalkerMode => (SplineWalkerMode)ToInt(Values[2]);

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        duration = Math.Max(Values[0], MinStepSeconds);
        passesLeft = Values[3];
    }

    protected static T GetOrAddWalker<T>(Component target) where T : Component, new() => target.GetComponent<T>() ?? target.AddComponent<T>();

    protected void UpdateRemainingPasses(float elapsed)
    {
        if (passesLeft == EndlessPasses)
            return;
        passesLeft -= elapsed / duration;
        if (passesLeft <= 0)
            OnComplete();
    }
}
