using System.Collections;
using System.Globalization;

namespace Proj_pavik;

/// <summary>Weapons that shoot where an enemy has died.</summary>
public sealed class EnemyDeathAttack : Component
{
    private readonly WeaponLoader deathWeapons = new();
    private int attackTime;

    /// <param name="values">The seconds that they last, then the weapons.</param>
    public void SetData(IRunTimeShip owner, string[] values)
    {
        var numbers = Array.ConvertAll(values, static value => int.Parse(value, CultureInfo.InvariantCulture));
        attackTime = numbers[0];
        var weapons = Array.ConvertAll(numbers[1..], static id => new WeaponInfo { id = id });
        deathWeapons.Init(weapons, Transform, owner, releaseBullets: false, onReady: BeginToShoot);
    }

    protected override void OnDestroyed() => deathWeapons.Clear();

    private void BeginToShoot()
    {
        // The scene may have ended while they were loaded.
        if (!this.IsAlive())
            return;
        deathWeapons.SetHasEnemyDeathAttack(true);
        StartRoutine(DestroyDeathAttack());
    }

    private IEnumerator DestroyDeathAttack()
    {
        yield return Wait.Seconds(attackTime);
        deathWeapons.Clear();
        SceneObject.Destroy();
    }
}
