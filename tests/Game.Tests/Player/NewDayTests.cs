using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class NewDayTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void WhoComesBackBeginsANewDayOnceAndFindsEveryFeatureReady()
    {
        var all = (IControl[])typeof(PavikMainControl).Assembly.GetType("Proj_pavik.LogicControllers")!.GetProperty("All")!.GetValue(null)!;
        var laterThanResets = all.SkipWhile(static one => one is not CountdownControl).Skip(1);
        Assert.DoesNotContain(laterThanResets, static one => one.GetType().GetMethod("InitAfterLogin") is not null);

        // Resets are counted only if whoever counts is ready for them.
        var counts = new List<(int Resets, int LoginDays)>();
        Count();
        foreach (var days in (int[])[0, 1, 3])
        {
            player.Return(TimeSpan.FromDays(days));
            Count();
        }

        Assert.Equal([(1, 1), (1, 1), (2, 2), (3, 3)], counts);
        Assert.Empty(player.Game.Errors);

        void Count() => counts.Add((PlayDataControl.I.GetData("A_DailyLoginGame"), DailyDataControl.I.GetData(StrConst.loginDay)));
    }
}
