/*
 * Checks how shop rows are chosen by progress, missions won, wheel cycle and purchase day. Each
 * test puts its own small rows into the static table dictionaries through AddRows and then asks
 * the lookup methods. GameRun is created anew for each test and disposed after it. The row ids
 * mostly differ from the values searched for, so that a lookup returning the wrong column is
 * noticed.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class ShopTableTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Both limits are inclusive, and -1 leaves that side open: from 1005 to 2001, both 1005 and
    /// 2001 suit, but 2002 does not.
    /// </summary>
    [Theory]
    [InlineData(1005, -1, 1004, false)]
    [InlineData(1005, -1, 3010, true)]
    [InlineData(1005, 2001, 1005, true)]
    [InlineData(1005, 2001, 2001, true)]
    [InlineData(1005, 2001, 2002, false)]
    [InlineData(-1, -1, 0, true)]
    public void GoodsAreOfferedOnlyWithinTheirProgressLimits(int least, int most, int progress, bool suits)
    {
        // The limit of the other kind is set to 9999, which would refuse these progress values if
        // the two kinds were mixed up.
        Assert.Equal(suits, new DailyGoods { minLimit = least, maxLimit = most, minVideo = 9999 }.SuitsMission(progress));
        Assert.Equal(suits, new DailyGoods { minVideo = least, maxVideo = most, minLimit = 9999 }.SuitsVideoCount(progress));
    }

    /// <summary>
    /// In pack (2, 1) the missions rise with the rows, so winning 1005 gives row 2 and winning 2010
    /// as well gives row 3. Pack (2, 2) lists 2001 before 1005: winning 1005 alone leaves row 4,
    /// and 2010 leads to row 5. The single row of pack (0, 1) is found although its mission 3010 is
    /// not won.
    /// </summary>
    [Theory]
    [InlineData("", 1, 4, 6)]
    [InlineData("1005", 2, 4, 6)]
    [InlineData("1005 2010", 3, 5, 6)]
    public void TheDailyPackDependsOnTheMissionsWon(string passed, int rising, int outOfOrder, int single)
    {
        AddRows(DailyPackDictionary.Instance,
            """{"id":1,"packType":2,"NumKey":1}""",
            """{"id":2,"packType":2,"NumKey":1,"MissionId":1005}""",
            """{"id":3,"packType":2,"NumKey":1,"MissionId":2010}""",
            """{"id":4,"packType":2,"NumKey":2,"MissionId":2001}""",
            """{"id":7,"packType":2,"NumKey":2,"MissionId":1005}""",
            """{"id":5,"packType":2,"NumKey":2,"MissionId":2010}""",
            """{"id":6,"packType":0,"NumKey":1,"MissionId":3010}""");
        // Splitting an empty text gives one empty entry, which must be removed or a mission
        // without a number would be marked as won.
        foreach (var mission in passed.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            PlayDataManager.Instance.SetData(StrConst.P_M2 + mission, (int)MissionFinishState.Pass);
        Assert.Equal([rising, outOfOrder, single], new[] { (2, 1), (2, 2), (0, 1) }.Select(pack => DailyPack.FindCurrentRow(pack.Item1, pack.Item2)!.id));
        Assert.Null(DailyPack.FindCurrentRow(1, 1));
    }

    /// <summary>
    /// A row without RollGroup belongs to cycle 0. Cycles 2 and 9 have no rows and fall back to
    /// those of cycle 1.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "10 11")]
    [InlineData(1, 2, "12")]
    [InlineData(2, 2, "12")]
    [InlineData(9, 2, "12")]
    public void TheLuckyWheelRepeatsItsLastCycle(int cycle, int milestones, string fields)
    {
        AddRows(FortuneWheelTopDictionary.Instance, """{"id":1}""", """{"id":2,"RollGroup":1}""");
        AddRows(FortunewheelDictionary.Instance, """{"id":10}""", """{"id":12,"RollGroup":1}""", """{"id":11}""");
        Assert.Equal(milestones, FortuneWheelTop.FindByCycleOrLast(cycle)?.id);
        Assert.Equal(fields, string.Join(' ', Fortunewheel.GetWheelFields(cycle).Select(field => field.id)));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void APurchaseDayWithoutARowUsesTheFirstRow()
    {
        AddRows(ContinueReChargeConfigDictionary.Instance, """{"id":5,"Day":1}""", """{"id":4,"Day":2}""");
        // Day 3 has no row and gets id 5, the first row in table order and not the one with the
        // lowest id.
        Assert.Equal([5, 4, 5], new[] { 1, 2, 3 }.Select(day => ContinueReChargeConfig.FindByDayOrFirst(day)?.id));
    }
}
