namespace Proj_pavik;

/// <summary>Weapons that shoot where an enemy has died.</summary>
public sealed class EnemyDeathAttack : Component
{
    /// <param name="values">The seconds that they last, then the weapons.</param>
    public void SetData(IRunTimeShip owner, string[] values) { }
}
