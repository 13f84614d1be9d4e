namespace Proj_pavik;

/// <summary>The levels of the eight equipment slots, numbered from 0 to 7, and the attributes that open slots add by themselves.</summary>
public sealed class ShipSlotControl : PropertiesControlBase<ShipSlotControl>
{
    public const int SlotCount = 8;

    private const int LevelsPerStar = 10;

    private static int MaxLevel => ConfigMgr.Instance.constSettingConfig.PartLevelMax;

    public override void InitAfterLogin()
    {
        base.InitAfterLogin();
        for (var slot = 0; slot < SlotCount; slot++)
            if (GetStoredLevel(slot) is var level && level != GetSlotLevels(slot))
                Log.Error($"The save has the invalid level {level} for slot {slot}, so the game uses {GetSlotLevels(slot)}.");
    }

    public int GetSlotLevels(int slot) => Math.Clamp(GetStoredLevel(slot), 0, MaxLevel);

    /// <summary>The id of the table row for the slot at its present level.</summary>
    public int GetSlotLevelByIndex(int slot) => GetRowId(slot, GetSlotLevels(slot));

    public SlotInfo? GetSlotInfoByIndex(int slot) => SlotInfoDictionary.GetParam(GetSlotLevelByIndex(slot));

    /// <summary>The row of the next level; null at the highest level.</summary>
    public SlotInfo? GetNextSlotInfo(int slot) => FindSlotInfo(slot, GetSlotLevels(slot) + 1);

    /// <summary>Finds the row of a slot at this level; null beyond the highest level.</summary>
    public SlotInfo? FindSlotInfo(int slot, int level)
        => level <= MaxLevel && SlotInfoDictionary.Contain(GetRowId(slot, level)) ? SlotInfoDictionary.GetParam(GetRowId(slot, level)) : null;

    /// <summary>Whether the next level of the slot is a breakthrough: a step with a higher price, which comes every ten levels.</summary>
    public bool IsAtBreakthrough(int slot) => GetSlotInfoByIndex(slot) is { BreakLevel: true } && GetNextSlotInfo(slot) is not null;

    /// <summary>The level at which the slot had its last breakthrough; 0 before the first one.</summary>
    public int GetLastBreakthroughLevel(int slot)
    {
        var level = GetSlotLevels(slot) - 1;
        while (level > 0 && FindSlotInfo(slot, level) is not { BreakLevel: true })
            level--;
        return Math.Max(level, 0);
    }

    /// <summary>The highest level that the slot can reach before the next breakthrough.</summary>
    public int GetStongLimitByIndex(int slot)
    {
        var limit = GetSlotLevels(slot);
        for (var isBreak = false; !isBreak && FindSlotInfo(slot, limit + 1) is { } next; limit++)
            isBreak = next.BreakLevel;
        return limit;
    }

    /// <summary>Whether there is a next level for which the player can pay. Doesn't check whether the slot is open.</summary>
    public bool CanUpLevel(int slot) => GetNextSlotInfo(slot) is not null && GetSlotInfoByIndex(slot) is { } row && UserItemControl.I.IsItemEnough(row.consume);

    /// <summary>Pays for the slot's next level and raises the slot. If the player can't pay, a window shows where to get the missing items.</summary>
    public bool TryUpLevel(int slot)
    {
        if (GetNextSlotInfo(slot) is null || GetSlotInfoByIndex(slot) is not { } row
            || !UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_设备格子升级, ""), row.consume, showLack: true))
            return false;
        UpLevel(slot);
        return true;
    }

    /// <summary>Raises the slot by a level for watching a video, and counts the video, because the player gets only a few such levels per day.</summary>
    public bool UpLevelByAD(int slot)
    {
        if (GetNextSlotInfo(slot) is null)
            return false;
        UpLevel(slot);
        DailyDataControl.I.ConsumeData(StrConst.EquipLevelUpADCount);
        return true;
    }

    /// <summary>Raises the slot by a level, for which the caller has taken the price. At the highest level, nothing happens.</summary>
    public void UpLevel(int slot)
    {
        if (GetNextSlotInfo(slot) is null)
            return;
        var level = GetSlotLevels(slot) + 1;
        SetDataManager.Instance.SetData(GetLevelKey(slot), level);
        Dirty = true;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_Solt_UpLevel_, level, slot + 1);
        PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();
        MsgDispatcher.SendMessage(MyGlobalEventType.UpLevel, slot);
        Report(DevelopTarget.LevelUp);
        if (level > 1 && level % LevelsPerStar == 1)
            Report(DevelopTarget.StarUp);

        void Report(DevelopTarget target) => GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopLvUp, target, DevelopObject.Slot, slot, level, 0);
    }

    public override void AddAttributesTo(PropertiesDic properties)
    {
        for (var slot = 0; slot < SlotCount; slot++)
            if (EquipmentControl.I.IsEquipSlotUnLock(slot) && GetSlotInfoByIndex(slot) is { } row)
                properties.Add(row.BaseProperties);
    }

    private static int GetStoredLevel(int slot) => SetDataManager.Instance.GetData(GetLevelKey(slot), defaultValue: 1);

    private static string GetLevelKey(int slot) => $"Slot_{slot}";

    private static int GetRowId(int slot, int level) => (slot + 1) * 10000 + level;
}
