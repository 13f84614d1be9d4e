namespace Proj_pavik;

/// <summary>Small helpers for ships and bullets.</summary>
public static class BattleHelper
{
    /// <summary>Returns a mask of the layers whose ships a bullet harms. The argument is the bullet's own layer.</summary>
    public static int GetBulletDamageLayerMask(int layer)
        => layer is GlobalConst.PlayerLayer or GlobalConst.PlayerbulletLayer ? GlobalConst.EnemyLayerLayerMask : GlobalConst.PlayerLayerMask;

    /// <summary>Returns a mask of the layers at which weapons aim, either the player's or those of enemies.</summary>
    public static int GetTargetLayerMask(bool isPlayer) => isPlayer ? GlobalConst.EnemyLayerLayerMask : GlobalConst.PlayerLayerMask;

    /// <summary>Raises an event on the attacker, and then another on the victim. A ship that is null is skipped.</summary>
    public static void TriggerListener(IRunTimeShip? attacker, IRunTimeShip? victim, EventEnum attackerEvent, EventEnum victimEvent)
    {
        attacker?.TriggerListener(attackerEvent, attacker);
        victim?.TriggerListener(victimEvent, attacker);
    }
}
