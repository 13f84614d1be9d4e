using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The first level of each mode beside the campaign, as a bot flies it.</summary>
public sealed class ModeBattleTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData((int)ReportGameMode.BossChallenge, 100001, 30, 120)]
    [InlineData((int)ReportGameMode.Interminable, 200001, 30, 180)]
    [InlineData((int)ReportGameMode.InfinityMode, 170001, 180, 480)]
    [InlineData(StageConstData.NewInfinityModel, 190001, 40, 180)]
    [InlineData((int)ReportGameMode.RS_Gold, 210001, 80, 100)]
    [InlineData((int)ReportGameMode.RS_Equip, 220001, 70, 90)]
    public void TheFirstLevelIsWonInTime(int mode, int stage, int least, int most)
    {
        ChallengeControl.I.CurBossInfo = BossInfoDictionary.GetParam(100001);
        ResourceChallengeControl.I.CurChallenge = ResourceChallengeControl.I.GetRCByStageId(stage);
        var battle = new BotBattle(MissionDictionary.GetParam(stage)!, seed: 1, mode: mode);
        while (battle.Continue(input => player.Game.Frame(1, input))) { }
        Assert.True(battle.Report.IsWon && battle.Report.Seconds >= least && battle.Report.Seconds <= most, $"{battle.Report}");
        battle.Leave(input => player.Game.Frame(1, input));
        Assert.Empty(player.Game.Errors);
    }
}
