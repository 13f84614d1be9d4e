/*
 * Brings a loaded save to the present format by changing the data managers' values in place. Run
 * is the entry point: it compares the save's version with inclusive limits, so a very old save
 * passes through each block in turn, while the steps at the end run for every version. Those steps
 * must therefore accept data that is already converted. The managers have to be filled before Run,
 * since everything is read from and written to their shared instances.
 */
namespace Proj_pavik;

/// <summary>Converts data that older versions of the game have saved. It runs after the record has been loaded into the data classes.</summary>
internal static class SaveMigration
{
    /// <summary>
    /// The range includes both ends. Each old id maps to the id 1000 higher, and one old item
    /// becomes 50 new ones: 3 of 71002 turn into 150 of 72002.
    /// </summary>
    private const int FirstOldItemId = 71001;
    private const int LastOldItemId = 71008;
    private const int NewItemIdOffset = 1000;
    private const int NewItemsPerOld = 50;
    private const string MissionPlayedKeyPrefix = "P_Mission_Play_";
    private const string ExplorationGuideKey = "GuideGroupState_15";
    private const int GuideSeenState = 3;
    private const int FirstMissionId = 1001;
    private const int SecondsPerDay = 86_400;

    /// <summary>
    /// The mission id is appended to both names of a pair. Old and New must differ, because the old
    /// key is set to 0 after the new one is written, and a New must not be the Old of a later pair,
    /// or its value would move on.
    /// </summary>
    private static readonly (string Old, string New)[] RenamedKeyPrefixes =
    [
        (StrConst.old_P_M1, StrConst.P_M1),
        (StrConst.old_P_M2, StrConst.P_M2),
        (StrConst.old_P_MS1, StrConst.P_MS1),
        (StrConst.old_P_MS2, StrConst.P_MS2),
        (StrConst.old_P_MS3, StrConst.P_MS3),
        (StrConst.old_P_MS4, StrConst.P_MS4),
        (StrConst.old_P_MS5, StrConst.P_MS5),
    ];

    /// <summary>
    /// Version 1904, for example, skips the first block but runs the next two and the renaming.
    /// Version 2000 skips all three and renames only if the first mission has no value under its
    /// present key.
    /// </summary>
    public static void Run(int saveVersion)
    {
        if (saveVersion <= 1902)
        {
            ExchangeOldItems();
            SetDailyLimits();
        }

        if (saveVersion <= 1905)
            ResetBeatenBossCounts();
        if (saveVersion <= 1999)
        {
            SetDataManager.Instance.SetData(ExplorationGuideKey, GuideSeenState);
            ClampWingmanLevels();
            ExploreDataManager.ExploreSave = "";
        }

        // The second condition also catches newer saves whose progress may still be under the old
        // names. If there is nothing under those names either, as for a new player, the renaming
        // changes nothing.
        if (saveVersion <= 1999 || PlayDataManager.Instance.GetData(StrConst.P_M1 + FirstMissionId) == 0)
            RenameMissionKeys();
        PlayDataManager.Instance.MigrateStarRewardOrder();
        PlayDataManager.Instance.UpdateWonLevelCount();
        LetPrivilegeEndAtMidnight();
        DailyPackControl.RestorePrivilegeRewardsLeft();
        CallOfShipActControl.StartDailyMissionCounters();
    }

    // Changes only the item list of older saves (UserItemDic). The bag stays as it is: it has already copied its counts from that list.
    private static void ExchangeOldItems()
    {
        var items = UserDataManager.Instance.RunTimeData.UserItemDic;
        for (var old = FirstOldItemId; old <= LastOldItemId; old++)
        {
            // An id that is missing counts as 0 and is skipped. As exchanged items are set to 0
            // below, a repeated run can't exchange them twice.
            var count = items.GetValueOrDefault(old);
            if (count <= 0)
                continue;
            // Multiplied as long, because 50,000,000 old items would give 2,500,000,000, more than
            // an int holds; the result is capped at int.MaxValue.
            AddItem(items, old + NewItemIdOffset, (int)Math.Min((long)count * NewItemsPerOld, int.MaxValue));
            items[old] = 0;
            GameStatistics.ReportItemEvents(ReportItemEvent.ItemCost, old, ItemWayInfo.Update, count, withRemaining: true);
        }
    }

    private static void AddItem(OrderedDictionary<int, int> items, int id, int count)
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_GetItem_, count, id);
        // The sum is also formed as long. With 900 held, 150 added and a Max of 999, the list gets
        // 999; an item without a row in the table is limited only by int.MaxValue.
        items[id] = items.TryGetValue(id, out var held) ? (int)Math.Min((long)held + count, STRItemDictionary.GetParam(id)?.Max ?? int.MaxValue) : count;
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        GameStatistics.ReportItemEvents(ReportItemEvent.ItemGet, id, ItemWayInfo.Update, count, withRemaining: true);
    }

    /// <summary>
    /// Uses the same three keys and settings as the midnight refresh in TimeRefreshes, so a change
    /// to one concerns the other.
    /// </summary>
    private static void SetDailyLimits()
    {
        var daily = DailyDataManager.Instance;
        var constants = ConfigMgr.Instance.constSettingConfig;
        daily.SetData(StrConst.ShipLevelUpADCount, constants.ShipAdUpgradeMax);
        daily.SetData(StrConst.WingmanLevelUpADCount, constants.WingmanAdUpgradeMax);
        daily.SetData(StrConst.EquipLevelUpADCount, constants.PartAdUpgradeMax);
        foreach (var chapter in ChapterDictionary.GetParamList())
            foreach (var mission in chapter.Missions)
                daily.SetData(StrConst.DailySweepCount + mission, 0);
    }

    /// <summary>
    /// The counts for single bosses and the one for all bosses start again together, so that they
    /// keep agreeing.
    /// </summary>
    private static void ResetBeatenBossCounts()
    {
        foreach (var boss in BossInfoDictionary.GetParamList())
            SetDataManager.Instance.SetData(StrConst.BeatSingleBossCount + boss.id, 0);
        SetDataManager.Instance.SetData(StrConst.BeatAllBossCount, 0);
    }

    // Older saves may contain levels that are too high now. GetWingmanLevel returns at most the present highest level, so saving its result corrects them.
    private static void ClampWingmanLevels()
    {
        // A level of 0 is not written back.
        foreach (var wingman in WingmanDictionary.GetParamList())
            if (WingmanControl.I.GetWingmanLevel(wingman.id) is > 0 and var level)
                WingmanControl.I.SetWingmanLevel(wingman.id, level);
    }

    // The platinum privilege ends at midnight. In older versions, it ended at the hour of the purchase, often before the last daily reward was taken.
    private static void LetPrivilegeEndAtMidnight()
    {
        var end = CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_PlatinumPrivilegeTime);
        // An end that is a whole number of days is left alone, which also keeps later runs from
        // extending it again. An end of 918,000 leaves a remainder of 54,000 and moves to 950,400,
        // the next midnight.
        if (end % SecondsPerDay != 0)
            DailyPackControl.SetPrivilegeEnd(DateTools.GetZeroToday(end) + SecondsPerDay);
    }

    private static void RenameMissionKeys()
    {
        var progress = PlayDataManager.Instance;
        foreach (var mission in MissionDictionary.GetParamList())
        {
            // This value has no new name; it is only cleared, and only where there is one.
            if (progress.GetData(MissionPlayedKeyPrefix + mission.id) != 0)
                progress.SetData(MissionPlayedKeyPrefix + mission.id, 0);
            foreach (var (old, current) in RenamedKeyPrefixes)
            {
                var value = progress.GetData(old + mission.id);
                // Without this check, an empty old key would overwrite progress under the present
                // name with 0.
                if (value < 1)
                    continue;
                progress.SetData(current + mission.id, value);
                // Clearing the old key keeps a later run from copying the outdated value over
                // newer progress.
                progress.SetData(old + mission.id, 0);
            }
        }
    }
}
