using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Simulates a month of a player who takes everything that events and logins bring, while the program is killed again and again.</summary>
public sealed class MonthOfEventsTests : IDisposable
{
    private const int DayCount = 30;
    private const int MissionsPerDay = 3;
    private const int DaysBetweenRestarts = 4;
    private const int CounterIncrease = 1000;

    // This item grows by itself with time, so it isn't counted.
    private const int MilitaryExperienceItemId = 1007;
    private const int ShipCallId = 2, KestrelWeekId = 11, ThistleWeekId = 13, StarEventId = 21;

    private static readonly DateTime FirstTuesday = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    // The first ship call is short, because the player wins the mission that opens it on a Sunday.
    // The event for stars begins only in April, because its mission is won too late for March.
    private static readonly (int Event, DateTime From, DateTime To)[] Calendar =
    [
        (ShipCallId, March(8), March(9)), (ShipCallId, March(13), March(16)), (ShipCallId, March(20), March(23)), (ShipCallId, March(27), March(30)),
        (KestrelWeekId, March(9), March(16)), (ThistleWeekId, March(9), March(16)), (StarEventId, March(32), March(41)),
    ];

    private readonly PlayerRun player = new(
        FirstTuesday,
        static () => ((TestPlatform)NativeBridge.Current).Answers["getOnlineConfigParams"] = "2_11_12_13_14_21");

    private static IEnumerable<ActivityInfo> CurrentEvents => ActivitySystem.I.Activitys.Values.SelectMany(static kind => kind);

    public void Dispose() => player.Dispose();

    [Fact]
    public void EventsFollowTheirCalendarAndEveryRewardComesOnce()
    {
        var missions = MissionDictionary.GetParamList()
            .Where(static mission => mission.id is > 1000 and < 5000 && PlayDataManager.GetMissionMode(mission.id) == MissionMode.Normal)
            .Chunk(MissionsPerDay).ToArray();
        for (var day = 0; day < DayCount; day++)
        {
            if (day > 0)
                SleepUntilTomorrow();
            Array.ForEach(missions.ElementAtOrDefault(day) ?? [], PlayDataManager.Instance.SetMissionPass);
            ReachAllGoals();
            // Saves the record, as the game does after each battle.
            CloudSaveManager.Instance.SaveToCloud();
            ActivitySystem.I.CheckActivityOpen();
            var today = Time.UtcNow.Date;
            Assert.Equal(
                Calendar.Where(entry => entry.From <= today && today <= entry.To).Select(static entry => entry.Event).Order(),
                CurrentEvents.Select(static activity => activity.Id).Order());

            var before = DescribeOwnedItems();
            WaitingGifts.TakeAll();
            var taken = DescribeOwnedItems();
            Assert.NotEqual(before, taken);
            WaitingGifts.TakeAll();
            Assert.Equal(taken, DescribeOwnedItems());
            if (day % DaysBetweenRestarts != 0)
                continue;
            // Runs more frames each time, so that the program is killed sometimes before it has saved and sometimes after.
            player.Game.RunFrames(day);
            player.CloseAndRestart(isKilled: true);
            WaitingGifts.TakeAll();
            Assert.Equal(taken, DescribeOwnedItems());
        }

        Assert.Empty(player.Game.Errors);
    }

    private static DateTime March(int day) => new DateTime(2026, 2, 28).AddDays(day);

    /// <summary>Raises all counters of play far enough for the goals of a day.</summary>
    private static void ReachAllGoals()
    {
        string[] counters =
        [
            .. DailyQuestDictionary.GetParamList().Select(static row => row.key), .. AchievementDictionary.GetParamList().Select(static row => row.key),
            .. GameHistoryDictionary.GetParamList().Select(static row => row.HistoryKey),
            .. MedalMissionDictionary.GetParamList().Select(static row => row.key),
            .. SevenSignMissionDictionary.GetParamList().Select(static row => row.Type),
            .. CallOfShipMissionDictionary.GetParamList().Select(static row => row.Type),
        ];
        foreach (var counter in counters.Distinct())
            PlayDataControl.I.AddData(counter, CounterIncrease);
        foreach (var ship in ShipShowDataDictionary.GetParamList())
            if (PlayerShipControl.I.GetShipData(ship.id) is { } owned)
                (owned.Level, owned.Star) = (40, 6);
    }

    /// <summary>Counts the items in the bag and in rewards that still wait. Items that turn into something else, such as ships, are left out.</summary>
    private static string DescribeOwnedItems()
    {
        var counts = new Dictionary<int, int>();
        foreach (var row in STRItemDictionary.GetParamList())
            if (row is { Type: STRItemType.ToName or STRItemType.StrengthenBeforeGame, ItemEffectArray: [], id: not MilitaryExperienceItemId })
                counts[row.id] = UserItemControl.I.GetItemNum(row.id);
        foreach (var package in TempDataManager.Instance.GetMyTempPackages())
            if (counts.ContainsKey(package.mItemID))
                counts[package.mItemID] += package.mItemNum;
        return string.Join(' ', counts.Where(static count => count.Value != 0).Select(static count => $"{count.Key}*{count.Value}"));
    }

    /// <summary>Lets a night pass while the game runs behind other windows.</summary>
    private void SleepUntilTomorrow()
    {
        TempDataManager.Instance.ObtainSaveData();
        Runtime.Current.Device.UtcNow += TimeSpan.FromDays(1);
        MsgDispatcher.SendMessage(GlobalEventType.ReceiveServerTime, DateTools.GetCurrentTotalSecond_UTC() * 1000);
        player.Game.RunFrames(1, new InputEvent(InputKind.Focus));
        player.Game.RunFrames(70, new InputEvent(InputKind.Focus, IsOn: true));
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
    }
}
