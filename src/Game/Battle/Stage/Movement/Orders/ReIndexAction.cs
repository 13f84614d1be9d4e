namespace Proj_pavik;

/// <summary>Lets an enemy team repeat its steps: sends it back to an earlier step, so many times.</summary>
public sealed class ReIndexAction : MoveActionBase
{
    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        if (Values[1] > 0)
        {
            Values[1]--;
            team.SetIndex(ToInt(Values[0]));
        }

        OnComplete();
    }
}
