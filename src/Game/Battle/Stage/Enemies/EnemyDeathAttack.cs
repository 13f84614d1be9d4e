using System.Collections;
using System.Globalization;

namespace Proj_pavik;

/// <summary>Weapons that shoot where an enemy has died.</summary>
public sealed class EnemyDeathAttack : Component
{
    private readonly WeaponLoader deathWeapons = new();
    private int attackTime;

    /// <param name="values">How many seconds the weapons stay, and then the weapons themselves.</param>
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
        // The scene may have ended while the weapons were being loaded.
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
