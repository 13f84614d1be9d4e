namespace Proj_pavik;

/// <content>Getting new wingmen, and raising their levels and stars.</content>
public sealed partial class WingmanControl
{
    /// <summary>Gives the player a wingman. If the player already has it, gives other items instead and returns false.</summary>
    public bool AddWingman(int wingmanId, ItemWayInfo way)
    {
        if (WingmanDictionary.GetParam(wingmanId) is not { } row)
            return false;
        if (HasExistWingman(wingmanId))
        {
            if (row.ExtraId is [var item, var count, ..])
                UserItemControl.I.AddItem(item, count, way, autoConsume: false);
            return false;
        }

        SetWingmanLevel(wingmanId, 1);
        SetWingmanStar(wingmanId, 1);
        GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopUnlock, DevelopTarget.Unlock, DevelopObject.Wingman, wingmanId, 0, 0);
        MsgDispatcher.SendMessage(MyGlobalEventType.Reward_MissionGeted);
        return true;
    }

    /// <summary>Unlocks the wingman; the player pays with parts of the wingman.</summary>
    public bool TryUnlockWingman(int wingmanId)
    {
        if (WingmanDictionary.GetParam(wingmanId) is not { } row || CheckOwnWingman(wingmanId))
            return false;
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_僚机解锁, row.unlockItem, showLack: true))
            return false;
        AddWingman(wingmanId, ItemWay.消耗_僚机解锁);
        return true;
    }

    /// <summary>Buys this number of levels, or fewer if the player can't get or pay for all of them.</summary>
    /// <returns>The number of levels that were bought.</returns>
    public int UpLevel(int wingmanId, int count)
    {
        var gained = 0;
        while (gained < count && UpLevel(wingmanId, showLack: gained == 0))
            gained++;
        return gained;
    }

    public bool UpLevel(int wingmanId, bool showLack)
    {
        if (!CanAddLevels(wingmanId, 1) || GetWingmanProperties(wingmanId) is not { } row)
            return false;
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_僚机升级, row.Consume, showLack))
            return false;
        RaiseLevel(wingmanId);
        return true;
    }

    /// <summary>Buys this number of levels at once. If the player can't pay for all of them, buys none.</summary>
    public bool WingmanUpLevel(int wingmanId, int count)
    {
        if (count < 1 || !CanAddLevels(wingmanId, count))
            return false;
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_僚机升级, GetWingmanUpLevelCost(wingmanId, count), showLack: true))
            return false;
        for (var i = 0; i < count; i++)
            RaiseLevel(wingmanId);
        return true;
    }

    /// <summary>The price for this number of levels: item id and count. All levels cost the same item.</summary>
    public int[] GetWingmanUpLevelCost(int wingmanId, int count)
    {
        if (GetWingmanProperties(wingmanId) is not { Consume: [var item, var total, ..] })
            return [];
        var level = GetWingmanLevel(wingmanId);
        for (var i = 1; i < count; i++)
            total += GetLevelUpCost(wingmanId, level + i);
        return [item, total];
    }

    /// <summary>How many levels the player can pay for now.</summary>
    public int GetWingmanUpLevelCount(int wingmanId)
    {
        if (isFull(wingmanId) || GetWingmanProperties(wingmanId) is not { Consume: [var item, var needed, ..] })
            return 0;
        var level = GetWingmanLevel(wingmanId);
        var count = 0;
        while (GetWingmanProperties(wingmanId, level + count + 1) is not null && UserItemControl.I.IsItemEnough(item, needed))
        {
            count++;
            needed += GetLevelUpCost(wingmanId, level + count);
        }

        return count;
    }

    /// <summary>Raises the wingman by a level for watching a video, if there is a further level.</summary>
    public void UpLevelShipByAD(int wingmanId)
    {
        if (!CanAddLevels(wingmanId, 1))
            return;
        DailyDataControl.I.ConsumeData(StrConst.WingmanLevelUpADCount);
        RaiseLevel(wingmanId);
    }

    /// <summary>Buys a star for the wingman. With it, the wingman can reach higher levels.</summary>
    public bool UpStar(int wingmanId)
    {
        if (!CheckOwnWingman(wingmanId) || isFullStar(wingmanId) || GetWingmanStarPro(wingmanId) is not { } row)
            return false;
        if (!UserItemControl.I.TryUseItem(ItemWay.消耗_僚机升星, row.Consume, showLack: true))
            return false;
        SetWingmanStar(wingmanId, GetWingmanStar(wingmanId) + 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_WingmanStar_, 1, wingmanId);
        return true;
    }

    private bool CanAddLevels(int wingmanId, int levels) => GetWingmanLevel(wingmanId) is > 0 and var level && levels <= LevelMax(wingmanId) - level;

    private int GetLevelUpCost(int wingmanId, int level) => GetWingmanProperties(wingmanId, level)?.Consume.ElementAtOrDefault(1) ?? 0;

    private void RaiseLevel(int wingmanId)
    {
        SetWingmanLevel(wingmanId, GetWingmanLevel(wingmanId) + 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_WingmanLevel_, 1, wingmanId);
    }
}
