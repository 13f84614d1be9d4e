namespace Proj_pavik;

/// <content>How the player comes to ships, and they to levels and stars.</content>
public sealed partial class PlayerShipControl
{
    /// <summary>A ship that the player has already comes as parts of it.</summary>
    public void UnlockShip(int shipId, int star, int level)
    {
        AddShip(shipId, star, level);
        Dirty = true;
    }

    /// <summary>Buys the ship with its parts.</summary>
    public bool TryUnlockShip(int shipId)
    {
        if (CheckOwnShip(shipId) || ShipShowDataDictionary.GetParam(shipId) is not { } row || !UserItemControl.I.TryUseItem(ItemWay.消耗_飞机解锁, row.unlockItem, showLack: true))
            return false;
        UnlockShip(shipId, star: 1, level: 1);
        return true;
    }

    /// <summary>Buys so many levels, or as many as are open and can be paid.</summary>
    /// <returns>How many those were.</returns>
    public int UpLevelShip(int shipId, int times)
    {
        var gained = 0;
        while (gained < times && UpLevelShipOnce(shipId, showLack: gained == 0))
            gained++;
        return gained;
    }

    /// <summary>The reward of an advertisement, if there is a level to give.</summary>
    public void UpLevelShipByAD(int shipId)
    {
        if (GetShipData(shipId) is not { } ship || ship.IsLevelMax())
            return;
        DailyDataControl.I.ConsumeData(StrConst.ShipLevelUpADCount);
        RaiseLevel(ship);
    }

    /// <param name="row">The ship at its present star.</param>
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

        // A ship of which no table knows would be lost at the next start.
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
        if (GetShipData(shipId) is not { } ship || ship.IsLevelMax() || ship.GetUpLevelInfo() is not { } row || !UserItemControl.I.TryUseItem(ItemWay.消耗_飞机升级, row.consume, showLack))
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
