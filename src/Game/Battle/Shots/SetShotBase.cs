namespace Proj_pavik;

/// <summary>Writes the row of a weapon into the pattern beside it; each pattern that rows can set has its own.</summary>
public class SetShotBase : Component
{
    public virtual void InitBullet(IRunTimeShip owner, Weapon row) { }

    /// <summary>What all patterns take from the row.</summary>
    protected void InitBaseShot(IRunTimeShip owner, Weapon row, VlyBaseShot shot) { }
}
