using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class MissingContentTests : IDisposable
{
    private readonly OwnContent content = new();
    private readonly GameRun run;

    public MissingContentTests() => run = new GameRun(content.Options);

    public void Dispose()
    {
        run.Dispose();
        content.Dispose();
    }

    [Theory]
    [InlineData("prefabs/planets/emberharbour.prefab.strova3d", Damage.Missing)]
    [InlineData("textures/planets/emberharbour.png.strova3d", Damage.Missing)]
    [InlineData("textures/sky/nebula.png.strova3d", Damage.Inside)]
    [InlineData("materials/planets/emberharbour.mat.strova3d", Damage.Missing)]
    [InlineData("materials/skyboxmaterials/polygonscifispace_skybox_01.mat.strova3d", Damage.Empty)]
    [InlineData("uiatlas/battle.spriteatlas.strova3d", Damage.Missing)]
    [InlineData("uiatlas/element_large1.spriteatlas.strova3d", Damage.Empty)]
    [InlineData("uiatlas/element_preload.spriteatlas.strova3d", Damage.Inside)]
    [InlineData("shader/effect/myoutline.shader.strova3d", Damage.Missing)]
    [InlineData("ui/mainmenu/userstateui.prefab.strova3d", Damage.Missing)]
    [InlineData("ui/mainmenu/homemenuui.prefab.strova3d", Damage.Inside)]
    public void TheGameRunsWithADamagedBundleAndLogsOneError(string bundle, Damage damage)
    {
        content.Damage(bundle, damage);
        GameStart.Begin();
        run.FrameUntil(static () => GlobalConstData.BattleStatus == BattleEnum.Home);
        run.Frame(60);
        Assert.Equal("Home", Runtime.Current.Scenes.Active.Name);
        Assert.Null(Runtime.Current.Failure);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI("EnterGameUI"));
        Assert.Contains(Path.GetFileName(bundle).Split('.')[0], Assert.Single(run.Errors), StringComparison.OrdinalIgnoreCase);
    }

    [Theory]
    [InlineData("ui/kit/battleskill.prefab.strova3d")]
    [InlineData("ui/kit/battlestreak.prefab.strova3d")]
    public void ABattleRunsWithADamagedWindowPart(string bundle)
    {
        content.Damage(bundle, Damage.Inside);
        EnterBattle();
        run.Frame(60);
    }

    [Fact]
    public void ABattleDoesNotStayPausedForAWindowThatCannotOpen()
    {
        foreach (var window in (string[])["pauseui", "battlebuffui", "deadui", "defeatui"])
            content.Damage($"ui/mainmenu/{window}.prefab.strova3d", Damage.Inside);
        EnterBattle();
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, true);
        Assert.True(GlobalConstData.IsPause);
        run.FrameUntil(static () => !GlobalConstData.IsPause);

        BattleBuffControl.I.ShowBattleBuffUI();
        Assert.True(GlobalConstData.IsPause);
        run.FrameUntil(static () => !GlobalConstData.IsPause);

        StageConstData.WatchAD = 1;
        StageDataManager.RuntimePlayer!.OnKillSelf();
        run.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.Home));
    }

    [Theory]
    [InlineData("ABFiles.txt", Damage.Missing, "ABFiles.txt")]
    [InlineData("ABFiles.txt", Damage.Empty, "ABFiles.txt")]
    [InlineData("Proj_pavik", Damage.Missing, "manifest")]
    [InlineData("Proj_pavik", Damage.Inside, "manifest")]
    [InlineData("scene/minegamemain.strova.strova3d", Damage.Missing, "MineGameMain")]
    [InlineData("scene/minegamemain.strova.strova3d", Damage.Inside, "MineGameMain")]
    [InlineData("scene/home.strova.strova3d", Damage.Missing, "Home")]
    public void TheProgramEndsWithAMessageIfVitalContentIsUnusable(string file, Damage damage, string named)
    {
        content.Damage(file, damage);
        GameStart.Begin();
        run.FrameUntil(static () => Runtime.Current.IsQuitting);
        Assert.Contains(named, Runtime.Current.Failure);
    }

    private void EnterBattle()
    {
        TestServices.Install();
        GameStart.Begin();
        run.ComeHome();
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode);
        run.FrameUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count > 0);
    }
}
