namespace Proj_pavik;

/// <summary>Lets the ships of an enemy team shoot for a while, with all of their weapons or some.</summary>
public sealed class EnemyWeaponAction : MoveActionBase
{
    private const int AllWeaponsIndex = -1;

    private float fireTime;

    public override void InitMove(Transform root, MoveEnemy?[] places, MoveActionRef row, Action<MoveActionBase>? onComplete, EnemyTeamControl team)
    {
        base.InitMove(root, places, row, onComplete, team);
        fireTime = Values[0];
        SetShooting(true);
    }

    public override void Move(float elapsed)
    {
        fireTime -= elapsed;
        if (fireTime > 0)
            return;
        SetShooting(false);
        OnComplete();
    }

    private void SetShooting(bool on)
    {
        for (var i = 0; i < ListedEnemyCount; i++)
        {
            // An enemy that is frozen or away from its place must not begin to shoot.
            if (GetListedEnemyTransform(i)?.GetComponent<MoveEnemy>() is not { View: { } ship } enemy || (on && !enemy.ChildIn))
                continue;
            if (Values.Length == 1)
                ship.SwitchShot(on, AllWeaponsIndex);
            for (var weapon = 1; weapon < Values.Length; weapon++)
                ship.SwitchShot(on, ToInt(Values[weapon]));
        }
    }
}
