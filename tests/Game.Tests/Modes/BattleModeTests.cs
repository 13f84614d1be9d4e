/*
 * Checks that the BattleMode enum and the records in BattleModes agree, and that an unknown mode
 * is refused before any battle state changes.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BattleModeTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryModeHasARecordAndItsOwnStartEvent()
    {
        var modes = Enum.GetValues<BattleMode>();
        // Both sides are sorted, so order doesn't matter, but a missing or a doubled record fails.
        Assert.Equal(modes.Order(), BattleModes.All.Select(static rules => rules.Mode).Order());
        // An empty start key or one shared by two modes makes this count too small.
        Assert.Equal(modes.Length, BattleModes.All.Select(static rules => rules.GetControl().StartKey).Where(static key => key.Length > 0).Distinct().Count());
    }

    [Fact]
    public void AModeWithoutARecordThrowsAndStartsNoBattle()
    {
        var failure = Assert.Throws<InvalidOperationException>(static () => HomeControl.I.EnterBattle(1001, [], (BattleMode)99));
        Assert.Contains("99 has no record in BattleModes", failure.Message);
        Assert.Equal(0, StageConstData.ModelID);
        Assert.False(GlobalConstData.CompairBattleStatus(BattleEnum.ReadyBattle));
    }
}
