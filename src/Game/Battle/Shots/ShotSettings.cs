namespace Proj_pavik;

/// <summary>The settings of one kind of pattern.</summary>
/// <param name="leastParameters">How many of the row's own parameters the pattern cannot do without.</param>
public abstract class ShotSettings<TShot>(int leastParameters) : SetShotBase where TShot : VlyBaseShot
{
    /// <summary>The one beside it when the template names none.</summary>
    public TShot? Shot;

    public sealed override void InitBullet(IRunTimeShip owner, Weapon row)
    {
        Shot ??= GetComponent<TShot>() ?? throw new WeaponProblem($"no {typeof(TShot).Name} stands beside its {GetType().Name}");
        if (row.param.Length < leastParameters)
            throw new WeaponProblem($"it has {row.param.Length} of the {leastParameters} parameters that {GetType().Name} needs");
        SetBasics(owner, row, Shot);
        Set(Shot, row, row.param);
    }

    /// <summary>What this kind of pattern has in common with others.</summary>
    protected virtual void SetBasics(IRunTimeShip owner, Weapon row, TShot shot) => InitBaseShot(owner, row, shot);

    /// <summary>What only this kind of pattern takes from the row.</summary>
    protected abstract void Set(TShot shot, Weapon row, float[] param);
}
