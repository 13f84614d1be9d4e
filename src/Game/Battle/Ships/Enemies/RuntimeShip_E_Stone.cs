namespace Proj_pavik;

/// <summary>A stone in battle. Hits wear it down, and yet it never goes.</summary>
public sealed class RuntimeShip_E_Stone(EnemyConfig row, ShipView_Enemy view, OnHeroZeroEvent? onDied) : EnemyShipData(row, view, onDied)
{
    public override void BeAttack(BulletAttackInfo hit)
    {
        var isCrit = CalCrit(hit.CritPer);
        HP.UpdateValueCur(-GetDamage(hit, isCrit, isBoss: false));
        TellPlayer(isCrit);
    }
}
