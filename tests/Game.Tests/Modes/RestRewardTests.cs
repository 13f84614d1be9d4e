/*
 * Checks the rewards that pile up while the player rests. The constructor puts small item and
 * mission tables in place, so that the expected amounts follow from the rows shown here. The tests
 * then either ask for the rewards of a given number of minutes, or log in, move the device clock
 * and read the minutes of rest.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class RestRewardTests : IDisposable
{
    private readonly GameRun game = new();

    public RestRewardTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":1001,"Type":2}""", """{"id":3001,"Type":2}""", """{"id":61101,"Type":5}""", """{"id":9,"Type":1}""");
        AddRows(MissionDictionary.Instance,
            """{"id":1001,"idleFixedReward":"1001-10-0;9-1-0","idleRandomReward":"3001-1-2500;1001-1-10000;61101-1-10000;61101-1-10000"}""");
        PlayDataControl.I.SetData("P_M21001", 1);
    }

    private static HangupControl HangupControl => HangupControl.I;

    public void Dispose() => game.Dispose();

    [Fact]
    public void RestRewardsAddUpPerMinute()
    {
        // Ten minutes give 10 * 10 fixed plus 10 * 1 random of item 1001, so 110. Item 9 is of
        // type 1 and is missing from the result, while the two entries of 61101 stay apart.
        var rewards = HangupControl.GetHangupRwdLstByTime(10);
        Assert.Equal(
            [(1001, 110), (3001, 2), (61101, 10), (61101, 10)],
            rewards.Select(static item => (item.ID, item.ID == 3001 ? Math.Min(item.Num, 2) : item.Num)));
        // A chance of 2500 in 10000 over ten minutes makes 2.5 pieces, so the third piece should
        // come in about 100 of 200 tries. The wide range keeps bad luck from failing the test.
        var extra = Enumerable.Range(0, 200).Count(static _ => HangupControl.GetHangupRwdLstByTime(10)[1].Num == 3);
        Assert.InRange(extra, 70, 130);
    }

    [Fact]
    public void RestIsLimitedToEightHoursAndRestartsWithItsReward()
    {
        HangupControl.InitAfterLogin();
        Runtime.Current.Device.UtcNow += TimeSpan.FromHours(10);
        Assert.Equal(480, HangupControl.GetHangupTime_Min());
        HangupControl.ShowGetHangupUI(480);
        TempDataManager.Instance.ObtainSaveData();
        // Each minute brings 10 fixed and 1 certain random piece of 1001, hence 11.
        Assert.Equal((0, 480 * 11), (HangupControl.GetHangupTime_Min(), UserItemControl.I.GetItemNum(1001)));
    }

    [Fact]
    public void SettingTheClockBackRestartsTheRest()
    {
        HangupControl.InitAfterLogin();
        Runtime.Current.Device.UtcNow -= TimeSpan.FromDays(3);
        Assert.Equal(0, HangupControl.GetHangupTime_Min());
        // This login takes the earlier clock as the new start; counted from the old one, the hour
        // below would still lie in the past.
        HangupControl.InitAfterLogin();
        Runtime.Current.Device.UtcNow += TimeSpan.FromHours(1);
        Assert.Equal(60, HangupControl.GetHangupTime_Min());
    }
}
