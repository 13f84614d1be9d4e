namespace Proj_pavik;

/// <summary>The levels of the ship's eight slots for equipment, numbered from 0 to 7, and what the open ones give.</summary>
public sealed class ShipSlotControl : PropertiesControlBase<ShipSlotControl>
{
    public const int SlotCount = 8;

    private const int LevelsBetweenStars = 10;

    private static int HighestLevel => ConfigMgr.Instance.constSettingConfig.PartLevelMax;

    public override void InitAfterLogin()
    {
        base.InitAfterLogin();
        for (var slot = 0; slot < SlotCount; slot++)
            if (GetStoredLevel(slot) is var level && level != GetSlotLevels(slot))
                Log.Error($"The save gives the level of slot {slot} as {level}; it counts as {GetSlotLevels(slot)}.");
    }

    public int GetSlotLevels(int slot) => Math.Clamp(GetStoredLevel(slot), 0, HighestLevel);

    /// <summary>The id of the row for the slot's level.</summary>
    public int GetSlotLevelByIndex(int slot) => RowId(slot, GetSlotLevels(slot));

    public SlotInfo? GetSlotInfoByIndex(int slot) => SlotInfoDictionary.GetParam(GetSlotLevelByIndex(slot));

    /// <summary>None at the top.</summary>
    public SlotInfo? GetNextSlotInfo(int slot) => FindRow(slot, GetSlotLevels(slot) + 1);

    /// <summary>The slot as it is at that level; none beyond the highest.</summary>
    public SlotInfo? FindRow(int slot, int level)
        => level <= HighestLevel && SlotInfoDictionary.Contain(RowId(slot, level)) ? SlotInfoDictionary.GetParam(RowId(slot, level)) : null;

    /// <summary>Whether the slot stands before a breakthrough.</summary>
    public bool IsAtBreak(int slot) => GetSlotInfoByIndex(slot) is { BreakLevel: true } && GetNextSlotInfo(slot) is not null;

    /// <summary>The level of the last breakthrough, after which the present steps began; 0 before the first.</summary>
    public int GetLastBreak(int slot)
    {
        var level = GetSlotLevels(slot) - 1;
        while (level > 0 && FindRow(slot, level) is not { BreakLevel: true })
            level--;
        return Math.Max(level, 0);
    }

    /// <summary>The level up to which the slot rises without a breakthrough.</summary>
    public int GetStongLimitByIndex(int slot)
    {
        var limit = GetSlotLevels(slot);
        for (var isBreak = false; !isBreak && FindRow(slot, limit + 1) is { } next; limit++)
            isBreak = next.BreakLevel;
        return limit;
    }

    /// <summary>Whether the slot has a next level that the player can pay, if it is open.</summary>
    public bool CanUpLevel(int slot) => GetNextSlotInfo(slot) is not null && GetSlotInfoByIndex(slot) is { } row && UserItemControl.I.IsItemEnough(row.consume);

    /// <summary>Pays for the slot's next level and raises it. A player who cannot pay sees where to get more.</summary>
    public bool TryUpLevel(int slot)
    {
        if (GetNextSlotInfo(slot) is null || GetSlotInfoByIndex(slot) is not { } row
            || !UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_设备格子升级, ""), row.consume, showLack: true))
            return false;
        UpLevel(slot);
        return true;
    }

    /// <summary>Raises the slot for a video, of which each day has only some.</summary>
    public bool UpLevelByAD(int slot)
    {
        if (GetNextSlotInfo(slot) is null)
            return false;
        UpLevel(slot);
        DailyDataControl.I.ConsumeData(StrConst.EquipLevelUpADCount);
        return true;
    }

    /// <summary>Raises the slot by a level for which the caller has paid; nothing happens at the top.</summary>
    public void UpLevel(int slot)
    {
        if (GetNextSlotInfo(slot) is null)
            return;
        var level = GetSlotLevels(slot) + 1;
        SetDataManager.Instance.SetData(LevelKey(slot), level);
        Dirty = true;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_Solt_UpLevel_, level, slot + 1);
        PlayerPropertiesManager.Instance.GetTotalRank();
        MsgDispatcher.SendMessage(MyGlobalEventType.UpLevel, slot);
        Report(DevelopTarget.LevelUp);
        if (level > 1 && level % LevelsBetweenStars == 1)
            Report(DevelopTarget.StarUp);

        void Report(DevelopTarget target) => GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopLvUp, target, DevelopObject.Slot, slot, level, 0);
    }

    public override void AddTo(PropertiesDic properties)
    {
        for (var slot = 0; slot < SlotCount; slot++)
            if (EquipmentControl.I.IsEquipSlotUnLock(slot) && GetSlotInfoByIndex(slot) is { } row)
                properties.Add(row.BaseProperties);
    }

    private static int GetStoredLevel(int slot) => SetDataManager.Instance.GetData(LevelKey(slot), defaultValue: 1);

    private static string LevelKey(int slot) => $"Slot_{slot}";

    private static int RowId(int slot, int level) => (slot + 1) * 10000 + level;
}
