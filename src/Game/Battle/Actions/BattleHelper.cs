namespace Proj_pavik;

/// <summary>Small questions of ships and bullets.</summary>
public static class BattleHelper
{
    /// <summary>The layers that a bullet on that layer harms, as a mask.</summary>
    public static int GetBulletDamageLayerMask(int layer)
        => layer is GlobalConst.PlayerLayer or GlobalConst.PlayerbulletLayer ? GlobalConst.EnemyLayerLayerMask : GlobalConst.PlayerLayerMask;

    /// <summary>Whom weapons of that side aim at, as a mask.</summary>
    public static int GetTargetLayerMask(bool isPlayer) => isPlayer ? GlobalConst.EnemyLayerLayerMask : GlobalConst.PlayerLayerMask;

    /// <summary>Tells both ships, first the attacker; a missing one hears nothing.</summary>
    public static void TriggerListener(IRunTimeShip? attacker, IRunTimeShip? victim, EventEnum attackerEvent, EventEnum victimEvent)
    {
        attacker?.TriggerListener(attackerEvent, attacker);
        victim?.TriggerListener(victimEvent, attacker);
    }
}
