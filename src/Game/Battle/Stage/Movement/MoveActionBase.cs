namespace Proj_pavik;

/// <summary>The base of all steps.</summary>
public abstract class MoveActionBase : IMoveAction
{
    /// <summary>The team's own transform.</summary>
    protected Transform pTrans { get; private set; } = null!;

    /// <summary>All places of the team, by their numbers.</summary>
    protected MoveEnemy?[] EnemyTransArray { get; private set; } = [];

    public MoveActionRef MoveActionRef { get; private set; } = null!;

    protected Action<MoveActionBase>? CallBack { get; private set; }

    /// <summary>Seconds.</summary>
    protected float mLeftTime { get; set; }

    /// <inheritdoc/>
    /// <remarks>Overrides call this first.</remarks>
    public virtual void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
        => (pTrans, EnemyTransArray, MoveActionRef, CallBack, mLeftTime) = (root, places, row, onComplete, row.MoveTime);

    public virtual void Move(float elapsed) { }

    /// <summary>The step is done; its team lets it go.</summary>
    public virtual void OnComplete() => CallBack?.Invoke(this);

    /// <summary>The team ends before the step.</summary>
    public virtual void OnDestroy() { }
}
