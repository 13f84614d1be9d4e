using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class UniversalDrawTests : IDisposable
{
    private const UniversalDrawType Pool = UniversalDrawType.Activity_Pilot;

    private readonly GameRun run = new();

    public UniversalDrawTests()
    {
        // Each pool holds one item, which has its number.
        Put(DropPoolDictionary.Instance, [.. Enumerable.Range(1, 5).Select(static pool => $$"""{"id":{{pool}},"poolid":{{pool}},"itemid":{{pool}},"itemnum":1,"weight":1}""")]);
        UserItemControl.I.DropPoolManager.InitDropPool();
    }

    private static UniversalDrawControl Draws => UniversalDrawControl.I;

    public void Dispose() => run.Dispose();

    [Theory]
    // The small guarantee comes with each third draw, the big one with the fifth, which begins both anew.
    [InlineData("\"MiniGuarantee\":3,\"BigGuarantee\":5", 10, "1121311213", 3, 5)]
    // Both in the same draw: the big one.
    [InlineData("\"MiniGuarantee\":3,\"BigGuarantee\":3", 4, "1131", 2, 2)]
    // By luck it counts as well.
    [InlineData("\"MiniGuarantee\":3,\"BigGuarantee\":5,\"ExtraMG\":[1]", 6, "111131", 3, 4)]
    [InlineData("\"MiniGuarantee\":3,\"BigGuarantee\":5,\"ExtraMG\":[1],\"ExtraBG\":[1]", 6, "111111", 3, 5)]
    // The last pair that is reached decides, by the draws made before.
    [InlineData("\"Extension\":[2,5,1,4]", 4, "1444", 0, 0)]
    [InlineData("\"RewardNum\":2", 2, "1111", 0, 0)]
    [InlineData("\"DropPool\":0", 2, "", 0, 0)]
    public void GuaranteesComeInTime(string columns, int times, string items, int untilSmall, int untilBig)
    {
        Put(UniversalDrawConfigDictionary.Instance,
            $$"""{"id":10,"type":10,"DropPool":1,"RewardNum":1,"MiniConfig":11,"BigConfig":12,{{columns}}}""", """{"id":11,"type":10,"DropPool":2,"RewardNum":1}""", """{"id":12,"type":10,"DropPool":3,"RewardNum":1}""");
        Assert.Equal(items, string.Concat(Draws.DrawRewards(Pool, times).Select(static item => item.ID)));
        Assert.Equal((times, untilSmall, untilBig), (Draws.GetDrawCount(Pool), Draws.GetDrawLeftTime(Pool, isBig: false), Draws.GetDrawLeftTime(Pool, isBig: true)));

        Draws.ResetPoolProgress(Pool);
        Assert.Equal((times, 0, 0), (Draws.GetDrawCount(Pool), Draws.GetDrawProgress(Pool, isBig: false), Draws.GetDrawProgress(Pool, isBig: true)));
        Assert.Empty(run.Errors);
    }
}
