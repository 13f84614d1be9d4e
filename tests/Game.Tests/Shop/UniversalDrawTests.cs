using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class UniversalDrawTests : IDisposable
{
    private const UniversalDrawType DrawType = UniversalDrawType.Activity_Pilot;

    private readonly GameRun game = new();

    public UniversalDrawTests()
    {
        // Each pool holds a single item, whose id is the number of the pool.
        AddRows(DropPoolDictionary.Instance,
            [.. Enumerable.Range(1, 5).Select(static pool => $$"""{"id":{{pool}},"poolid":{{pool}},"itemid":{{pool}},"itemnum":1,"weight":1}""")]);
        UserItemControl.I.DropPoolManager.InitDropPool();
    }

    private static UniversalDrawControl UniversalDrawControl => UniversalDrawControl.I;

    public void Dispose() => game.Dispose();

    [Theory]
    // The small guaranteed prize comes with each third draw, the big one with the fifth, after which both counts begin again.
    [InlineData("\"MiniGuarantee\":3,\"BigGuarantee\":5", 10, "1121311213", 3, 5)]
    // If both prizes are due in the same draw, only the big one comes.
    [InlineData("\"MiniGuarantee\":3,\"BigGuarantee\":3", 4, "1131", 2, 2)]
    // If a guaranteed prize comes earlier by luck, the draws until the next one are counted from there.
    [InlineData("\"MiniGuarantee\":3,\"BigGuarantee\":5,\"ExtraMG\":[1]", 6, "111131", 3, 4)]
    [InlineData("\"MiniGuarantee\":3,\"BigGuarantee\":5,\"ExtraMG\":[1],\"ExtraBG\":[1]", 6, "111111", 3, 5)]
    // Extension has pairs of a number of draws and a pool. Of all pairs whose number is reached, the last pair in the list decides which pool is used.
    [InlineData("\"Extension\":[2,5,1,4]", 4, "1444", 0, 0)]
    [InlineData("\"RewardNum\":2", 2, "1111", 0, 0)]
    [InlineData("\"DropPool\":0", 2, "", 0, 0)]
    public void GuaranteedPrizesComeAfterTheirNumberOfDraws(string columns, int times, string items, int untilSmall, int untilBig)
    {
        AddRows(UniversalDrawConfigDictionary.Instance,
            $$"""{"id":10,"type":10,"DropPool":1,"RewardNum":1,"MiniConfig":11,"BigConfig":12,{{columns}}}""",
            """{"id":11,"type":10,"DropPool":2,"RewardNum":1}""",
            """{"id":12,"type":10,"DropPool":3,"RewardNum":1}""");
        Assert.Equal(items, string.Concat(UniversalDrawControl.DrawRewards(DrawType, times).Select(static item => item.ID)));
        Assert.Equal(times, UniversalDrawControl.GetDrawCount(DrawType));
        Assert.Equal(
            (untilSmall, untilBig),
            (UniversalDrawControl.GetDrawLeftTime(DrawType, isBig: false), UniversalDrawControl.GetDrawLeftTime(DrawType, isBig: true)));

        UniversalDrawControl.ResetPoolProgress(DrawType);
        Assert.Equal(times, UniversalDrawControl.GetDrawCount(DrawType));
        Assert.Equal((0, 0), (UniversalDrawControl.GetDrawProgress(DrawType, isBig: false), UniversalDrawControl.GetDrawProgress(DrawType, isBig: true)));
        Assert.Empty(game.Errors);
    }
}
