namespace Proj_pavik;

/// <summary>Runs rows of <see cref="HighAction"/> on every ship of an enemy team, each after its own wait.</summary>
public sealed class MA_DoDelayAction : MoveActionBase
{
    private int stepIndex;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        mLeftTime = Values[0];
    }

    public override void Move(float elapsed)
    {
        mLeftTime -= elapsed;
        if (mLeftTime > 0 || stepIndex >= Values.Length)
            return;
        foreach (var place in EnemyTransArray)
            RunHighAction(place, ToInt(Values[stepIndex + 1]));
        stepIndex += 2;
        if (stepIndex < Values.Length)
            mLeftTime = Values[stepIndex];
        else
            OnComplete();
    }
}
