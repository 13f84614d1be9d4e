using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class MissionSelectionTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();

    public MissionSelectionTests()
    {
        GameStart.Begin();
        run.ComeHome();
        run.Frame(60);
    }

    private static SelectMissionView View => Runtime.Current.Scenes.FindComponent<SelectMissionView>()!;

    public void Dispose() => run.Dispose();

    [Fact]
    public void ANewPlayerFindsTheFirstMissionAndFliesIt()
    {
        Assert.Equal(1001, HomeDataCenter.CurMission?.id);
        run.Tap(View.SelectMissionUI.ConfirmButton.SceneObject);
        run.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal(1001, StageConstData.C_Stage?.id);
        Assert.Empty(run.Errors);
    }
}
