/*
 * Starts the game and checks that no controller after CountdownControl in the start order has a
 * public InitAfterLogin method, then that the daily login was counted exactly once.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ResetOrderTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void WhatIsOverdueAtTheStartFindsEveryFeatureReady()
    {
        GameStart.Begin();
        run.FrameUntil(static () => MineGameMain.EnterGame);
        // Reflection reaches the list, whose order is what matters here.
        var all = (IControl[])typeof(PavikMainControl).Assembly.GetType("Proj_pavik.LogicControllers")!.GetProperty("All")!.GetValue(null)!;
        var later = all.SkipWhile(static one => one is not CountdownControl).Skip(1);
        Assert.DoesNotContain(later, static one => one.GetType().GetMethod("InitAfterLogin") is not null);

        run.FrameUntil(static () => PavikMainControl.PavikInit);
        Assert.Equal(1, PlayDataControl.I.GetData("A_DailyLoginGame"));
        Assert.Empty(run.Errors);
    }
}
