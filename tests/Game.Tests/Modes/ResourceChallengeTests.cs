/*
 * Checks how many tries a resource challenge allows and how its loot is worked out. The first test
 * follows one mode step by step: CurChallenge names the mode, PassChallenge uses up its tries, and
 * the counts of plain and video tries are read in between. The second test feeds reward texts
 * straight to ChallengeLoot and compares the amounts.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ResourceChallengeTests : IDisposable
{
    private const int GoldMode = (int)BattleMode.RS_Gold;

    private readonly GameRun game = new();

    private static ResourceChallengeControl ResourceChallengeControl => ResourceChallengeControl.I;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AVideoBringsOneMoreTry()
    {
        ResourceChallengeControl.CurChallenge = new ResourceChallenge { modelId = GoldMode, Level = 3 };
        ResourceChallengeControl.PassChallenge();
        ResourceChallengeControl.PassChallenge();
        Assert.Equal((0, 1), (ResourceChallengeControl.GetLeftChallengeTimes(GoldMode), ResourceChallengeControl.GetLeftAdChallengeTimes(GoldMode)));
        Assert.Equal(3, ResourceChallengeControl.GetLastSelectDegree(GoldMode));
        // With no plain try left, this call turns the video try into a plain one: (0, 1) becomes
        // (1, 0).
        ResourceChallengeControl.ConsumeChallengeTimes(GoldMode);
        Assert.Equal((1, 0), (ResourceChallengeControl.GetLeftChallengeTimes(GoldMode), ResourceChallengeControl.GetLeftAdChallengeTimes(GoldMode)));
        ResourceChallengeControl.PassChallenge();
        // This pass finds no try left; the count must stop at 0 and not turn negative.
        ResourceChallengeControl.PassChallenge();
        Assert.Equal((0, 0), (ResourceChallengeControl.GetLeftChallengeTimes(GoldMode), ResourceChallengeControl.GetLeftAdChallengeTimes(GoldMode)));
        ResourceChallengeControl.ResetChallengeTimes();
        Assert.Equal((2, 1), (ResourceChallengeControl.GetLeftChallengeTimes(GoldMode), ResourceChallengeControl.GetLeftAdChallengeTimes(GoldMode)));
        Assert.Equal(0, ResourceChallengeControl.GetLeftChallengeTimes(24));
    }

    /// <summary>
    /// In the first row 100 + 10 * 7 = 170, times 1.5 is 255, and the next multiple of 100 is 300.
    /// In the third, 200 + 110 = 310 becomes 350. Entries without three numbers, such as 1001-5,
    /// are left out.
    /// </summary>
    [Theory]
    [InlineData("1001-100-10", 7, 1.5f, 100, "1001x300")]
    [InlineData("1001-100-50;2003-2-0", 0.5f, 1, 1, "1001x125 2003x2")]
    [InlineData("1001-200-110", 1, 1, 50, "1001x350")]
    [InlineData("1001-5;;x", 1, 1, 1, "")]
    public void LootGrowsWithTheResult(string rewards, float result, float factor, int step, string expected)
    {
        StageConstData.watchADFactor = factor;
        var loot = ChallengeLoot.CalculateRewards(new ResourceChallenge { Rewards = rewards }, result, step);
        Assert.Equal(expected, string.Join(' ', loot.Select(static item => $"{item.ID}x{item.Num}")));
    }
}
