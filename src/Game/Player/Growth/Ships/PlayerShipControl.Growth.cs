namespace Proj_pavik;

/// <content>Getting new ships, and raising their levels and stars.</content>
public sealed partial class PlayerShipControl
{
    /// <summary>Gives the player a ship. If the player already has it, gives parts of the ship instead.</summary>
    public void UnlockShip(int shipId, int star, int level)
    {
        AddShip(shipId, star, level);
        Dirty = true;
    }

    /// <summary>Unlocks the ship; the player pays with parts of the ship.</summary>
    public bool TryUnlockShip(int shipId)
    {
        if (CheckOwnShip(shipId) || ShipShowDataDictionary.GetParam(shipId) is not { } row)
            return false;
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_飞机解锁, row.unlockItem, showLack: true))
            return false;
        UnlockShip(shipId, star: 1, level: 1);
        return true;
    }

    /// <summary>Buys this number of levels, or fewer if the player can't get or pay for all of them.</summary>
    /// <returns>The number of levels that were bought.</returns>
    public int UpLevelShip(int shipId, int times)
    {
        var gained = 0;
        while (gained < times && UpLevelShipOnce(shipId, showLack: gained == 0))
            gained++;
        return gained;
    }

    /// <summary>Raises the ship by a level for watching a video, if there is a further level.</summary>
    public void UpLevelShipByAD(int shipId)
    {
        if (GetShipData(shipId) is not { } ship || ship.IsLevelMax())
            return;
        DailyDataControl.I.ConsumeData(StrConst.ShipLevelUpADCount);
        RaiseLevel(ship);
    }

    /// <param name="row">The table row for the ship at its present star.</param>
    public bool UpStarShip(PlayerShip row)
    {
        if (GetShipData(row.ShipID) is not { } ship || ship.IsStarMax() || !UserItemControl.I.TryUseItem(ItemWay.消耗_飞机升星, row.UpStarConsume, showLack: true))
            return false;
        ship.Star++;
        Dirty = true;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_Ship_Star_, 1, ship.ShipID);
        return true;
    }

    private void AddShip(int shipId, int star, int level)
    {
        if (CheckOwnShip(shipId))
        {
            if (PlayerShipDictionary.GetParam(shipId + star * 100)?.pieceChange is [var part, var count, ..])
                UserItemControl.I.AddItem(part, count, ItemWayInfo.Default, autoConsume: false);
            return;
        }

        // If the ship had no row in the table, the game would ignore it from its next start on.
        if (ShipShowDataDictionary.GetParam(shipId) is null)
            return;
        GetAllShip()[shipId] = new UserShipData(shipId, star, level);
        PostPoneBattleShip(shipId);
        RedDotCtr.I.NotifyAll(RedDotType.Ship_Change);
        MsgDispatcher.SendMessage(MyGlobalEventType.Reward_MissionGeted);
        GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopUnlock, DevelopTarget.Unlock, DevelopObject.Ship, shipId, 0, 0);
    }

    private bool UpLevelShipOnce(int shipId, bool showLack)
    {
        if (GetShipData(shipId) is not { } ship || ship.IsLevelMax() || ship.GetUpLevelInfo() is not { } row)
            return false;
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_飞机升级, row.consume, showLack))
            return false;
        RaiseLevel(ship);
        return true;
    }

    private void RaiseLevel(UserShipData ship)
    {
        ship.Level++;
        Dirty = true;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_Ship_Level_, 1, ship.ShipID);
    }
}
