using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>What a battle knows of itself before anybody fights.</summary>
public sealed class StageTests
{
    [Fact]
    public void A_battle_goes_on_step_by_step_and_can_be_left_at_any_time()
    {
        using var run = new GameRun();
        var starts = 0;
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Start, _ => starts += GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) ? 1 : 100);

        (BattleEnum Asked, bool Answer)[] way =
        [
            (BattleEnum.ReadyBattle, false), (BattleEnum.Home, true), (BattleEnum.Home, false), (BattleEnum.StartBattle, false), (BattleEnum.ReadyBattle, true),
            (BattleEnum.StartBattle, true), (BattleEnum.StartBattle, false), (BattleEnum.GameFinish, false), (BattleEnum.GameClear, true), (BattleEnum.GameFinish, true),
            (BattleEnum.Settle, true), ((BattleEnum)5, false), (BattleEnum.Home, true),
        ];
        Assert.All(way, static step => Assert.Equal(step.Answer, GlobalConstData.SetBattleStatus(step.Asked)));
        Assert.Equal(1, starts);
    }
}
