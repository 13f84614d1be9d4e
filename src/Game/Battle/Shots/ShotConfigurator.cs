namespace Proj_pavik;

/// <summary>Copies a weapon's row into one kind of pattern.</summary>
/// <param name="leastParameters">How many parameters the row must have at least.</param>
public abstract class ShotConfigurator<TShot>(int leastParameters) : SetShotBase where TShot : VlyBaseShot
{
    /// <summary>The pattern. If the template names none, this is the pattern on the same object.</summary>
    public TShot? Shot;

    public sealed override void InitBullet(IRunTimeShip owner, Weapon row)
    {
        Shot ??= GetComponent<TShot>() ?? throw new WeaponBuildException($"its template has a {GetType().Name}, but no {typeof(TShot).Name} beside it");
        if (row.param.Length < leastParameters)
            throw new WeaponBuildException($"it has {row.param.Length} of the {leastParameters} parameters that {GetType().Name} needs");
        CopyCommonSettings(owner, row, Shot);
        CopyOwnSettings(Shot, row, row.param);
    }

    /// <summary>Copies the settings that this kind of pattern has in common with others.</summary>
    protected virtual void CopyCommonSettings(IRunTimeShip owner, Weapon row, TShot shot) => InitBaseShot(owner, row, shot);

    /// <summary>Copies the settings that only this kind of pattern has.</summary>
    protected abstract void CopyOwnSettings(TShot shot, Weapon row, float[] param);
}
