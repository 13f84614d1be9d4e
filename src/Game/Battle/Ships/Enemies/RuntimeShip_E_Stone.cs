namespace Proj_pavik;

/// <summary>The state of a stone in battle. It loses health when it is hit, but is never destroyed.</summary>
public sealed class RuntimeShip_E_Stone(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied) : EnemyShipData(row, view, onDied)
{
    public override void BeAttack(BulletAttackInfo hit)
    {
        var isCrit = CalCrit(hit.CritPer);
        HP.UpdateValueCur(-GetDamage(hit, isCrit, isBoss: false));
        NotifyPlayerOfHitAndKill(isCrit);
    }
}
