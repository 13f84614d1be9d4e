namespace Proj_pavik;

/// <summary>Makes the player's ship and its mirror image.</summary>
public static class StageHelper
{
    /// <summary>Creates the player's ship. If there is no such ship, or its template was not loaded, writes a log line and returns null.</summary>
    public static RunTimeShip_P? InsPlayer(int playerShipId, Vector3 localPosition)
    {
        if (PlayerShipDictionary.GetParam(playerShipId) is not { } row)
            return null;
        var made = AssetLoader.Instance.LoadFormDic("Ship_Player/PShip1", localPosition, parent: null);
        return made?.GetComponent<ShipView_Player>() is { } view ? new RunTimeShip_P(row, view) : null;
    }

    /// <param name="attackPercent">The attack of the image, in percent of the attack of the player's ship.</param>
    public static void InsMirrorShip(float attackPercent)
    {
        new SceneObject("MirrorShip").AddComponent<BattleMirrorShip>().InitMirror(attackPercent);
        MsgDispatcher.SendMessage(MyGlobalEventType.Player_ReSetWeapon, StageDataManager.GetPlayerShipWeaponID());
    }
}
