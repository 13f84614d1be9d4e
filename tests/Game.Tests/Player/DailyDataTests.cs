/*
 * Checks how daily values are counted, saved and reset. The constructor gives every test a fresh
 * save, and the tests then change values through DailyDataManager or DailyDataControl, which work
 * on the same data, and compare what they return or what OnSave writes.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class DailyDataTests : IDisposable
{
    private readonly GameRun game = new();

    /// <summary>
    /// Field initializers run before the constructor body, so the game run exists by the time the
    /// manager is set up.
    /// </summary>
    public DailyDataTests() => DailyDataManager.OnInit(null, isNewSave: true);

    private static DailyDataManager DailyDataManager => DailyDataManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void DailyDataKeepsItsSavedFormat()
    {
        Assert.Equal((false, true), (DailyDataControl.I.GetLargeBoxFree(), DailyDataControl.I.GetSmallBoxFree()));
        DailyDataManager.SetData("Spins", 1);
        // The tuple is evaluated from left to right: the first call uses up the only spin, so the
        // second fails and 0 is left.
        Assert.Equal((true, false, 0), (DailyDataManager.ConsumeData("Spins"), DailyDataManager.ConsumeData("Spins"), DailyDataManager.GetData("Spins")));
        // The second argument is the starting value of a key not stored yet. Using one of 3 films
        // saves Films_S as 3 and Films_C as 2, the rest.
        Assert.Equal((3, true, 2), (DailyDataManager.GetData("Films", 3), DailyDataManager.ConsumeData("Films", 3), DailyDataManager.GetData("Films", 3)));
        Assert.False(DailyDataManager.ConsumeData("None", 0));
        // Set for 1 and read for 3, yet both use the one entry LTGiftPackHasSet_1.
        DailyDataControl.I.SetLTGiftPackHasSet(1, 1);
        Assert.True(DailyDataControl.I.GetLTGiftPackHasSet(3));
        DailyDataManager.SetTimeSpan("FirstGame", 0);

        var text = JsonFieldSerializer.Write(DailyDataManager.OnSave());
        // The text is compared literally because existing saves depend on its names and order.
        // Used-up "Spins" leaves no entry, but a time span of 0 is kept.
        Assert.Equal(
            """{"stringIntKVList":[{"n":"IsLargeBoxFree_S","v":1},{"n":"Films_S","v":3},{"n":"Films_C","v":2},{"n":"LTGiftPackHasSet_1_S","v":1}]"""
            + ""","TimeSpan_Keys":["FirstGame"],"TimeSpan_Values":[0]}""",
            text);
        DailyDataManager.OnInit(JsonFieldSerializer.Read<DailyData_Save>(text), isNewSave: false);
        Assert.Equal(text, JsonFieldSerializer.Write(DailyDataManager.OnSave()));
        Assert.Empty(game.Errors);

        // With fewer values than keys, the key left over reads as 0 and one error is logged.
        DailyDataManager.OnInit(new DailyData_Save { TimeSpan_Keys = ["a", "b"], TimeSpan_Values = [5] }, isNewSave: false);
        Assert.Equal((5, 0), (DailyDataManager.GetTimeSpan("a"), DailyDataManager.GetTimeSpan("b")));
        Assert.Single(game.Errors);
    }

    /// <summary>
    /// The reset stores the running totals, 8 and 50, as the day's starting point, so earlier kills
    /// count 0 while today's login already counts 1.
    /// </summary>
    [Fact]
    public void ANewDayResetsQuestsAndBoxes()
    {
        AddRows(DailyQuestDictionary.Instance,
            """{"id":1,"key":"A_DailyLoginGame","type":1,"unlocktype":2}""",
            """{"id":2,"key":"B_KillEnemyCount","type":1}""",
            """{"id":3,"key":"Share","type":2}""");
        AddRows(ActivityLevelDictionary.Instance,
            """{"id":11,"boxKey":0}""",
            """{"id":12,"boxKey":0,"LimitLevel":1001}""",
            """{"id":13,"boxKey":0,"LimitLevel":1002}""",
            """{"id":14,"boxKey":3,"LimitLevel":1002}""");
        PlayDataControl.I.OnInit();
        MsgDispatcher.SendMessage("InitAfterLogin");
        // This opens LimitLevel 1001 but not 1002, so box 0 gets row 12 and box 3, whose only row
        // needs 1002, gets none.
        PlayDataManager.Instance.SetData("P_M21001", 2);
        PlayDataManager.Instance.SetData("A_DailyLoginGame", 8);
        PlayDataManager.Instance.SetData("B_KillEnemyCount", 50);
        string[] keysOfTheDay =
        [
            "DailyQuestState_A_DailyLoginGame", "DailyQuestUnlock_A_DailyLoginGame", "DailyQuestState_Share", "Share",
            "ALData", "DailyActivityStatePrefix_3",
        ];
        foreach (var key in keysOfTheDay)
            DailyDataManager.SetData(key, 1);

        DailyDataManager.ResetDailyTasks();
        Assert.Equal((1, 0), (DailyDataManager.GetDailyQuestCount("A_DailyLoginGame"), DailyDataManager.GetDailyQuestCount("B_KillEnemyCount")));
        // Of the keys set above only Share is still saved; the quest states and activity values
        // are gone.
        Assert.Equal("IsLargeBoxFree_S 1, loginDay_S 1, Share_S 1, A_DailyLoginGame_S 8, B_KillEnemyCount_S 50, DailyActivityBoxIdPrefix_0_S 12",
            string.Join(", ", DailyDataManager.OnSave().stringIntKVList!.Select(static entry => $"{entry.n} {entry.v}")));
    }

    [Fact]
    public void EachSignInDayCountsOnce()
    {
        Runtime.Current.Device.UtcNow = new DateTime(2026, 3, 4, 12, 0, 0, DateTimeKind.Utc);
        PlayDataManager.Instance.OnInit(null, isNewSave: true);
        PlayDataControl.I.OnInit();
        var counts = new List<int>();
        // The hours add up: 12:00, 18:00, then 02:00 on each of the next two days. The second
        // login falls on the same day, and 02:00 already belongs to a new one.
        foreach (var hours in (int[])[0, 6, 8, 24])
        {
            Runtime.Current.Device.UtcNow = Time.UtcNow.AddHours(hours);
            MsgDispatcher.SendMessage("InitAfterLogin");
            counts.Add(DailyDataManager.GetData(StrConst.loginDay));
        }

        Assert.Equal([1, 1, 2, 3], counts);
    }
}
