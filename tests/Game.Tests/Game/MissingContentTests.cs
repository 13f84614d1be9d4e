/*
 * Damages content files before the game starts and checks what the game does without them. An
 * ordinary bundle may only cost one logged error, a broken battle window may not hold the battle
 * paused, and a vital file must end the program with a message that names it. Each test calls
 * DamageFile before GameStart.Begin, then steps the run until the awaited state appears.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class MissingContentTests : IDisposable
{
    private readonly ContentCopy content = new();
    private readonly GameRun game;

    /// <summary>
    /// The run needs content.Options, and a field initializer can't read another instance field, so
    /// it is created here.
    /// </summary>
    public MissingContentTests() => game = new GameRun(content.Options);

    /// <summary>
    /// The run ends first, because it was started with the options of the content copy.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        content.Dispose();
    }

    [Theory]
    [InlineData("prefabs/planets/emberharbour.prefab.strova3d", FileDamage.Missing)]
    [InlineData("textures/planets/emberharbour.png.strova3d", FileDamage.Missing)]
    [InlineData("textures/sky/nebula.png.strova3d", FileDamage.Corrupted)]
    [InlineData("materials/planets/emberharbour.mat.strova3d", FileDamage.Missing)]
    [InlineData("materials/skyboxmaterials/polygonscifispace_skybox_01.mat.strova3d", FileDamage.Empty)]
    [InlineData("uiatlas/battle.spriteatlas.strova3d", FileDamage.Missing)]
    [InlineData("uiatlas/element_large1.spriteatlas.strova3d", FileDamage.Empty)]
    [InlineData("uiatlas/element_preload.spriteatlas.strova3d", FileDamage.Corrupted)]
    [InlineData("shader/effect/myoutline.shader.strova3d", FileDamage.Missing)]
    [InlineData("ui/mainmenu/userstateui.prefab.strova3d", FileDamage.Missing)]
    [InlineData("ui/mainmenu/homemenuui.prefab.strova3d", FileDamage.Corrupted)]
    public void TheGameRunsWithADamagedBundleAndLogsOneError(string bundle, FileDamage damage)
    {
        content.DamageFile(bundle, damage);
        GameStart.Begin();
        game.RunUntil(static () => GlobalConstData.BattleStatus == BattleEnum.Home);
        // Errors that come shortly after the home status is reached still count.
        game.RunFrames(60);
        Assert.Equal("Home", Runtime.Current.Scenes.ActiveScene.Name);
        Assert.Null(Runtime.Current.FailureReason);
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI("EnterGameUI"));
        // Assert.Single fails on no error as well as on two, and returns the only one. The name
        // sought is the file name up to its first dot, such as "emberharbour" for
        // emberharbour.prefab.strova3d.
        Assert.Contains(Path.GetFileName(bundle).Split('.')[0], Assert.Single(game.Errors), StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// Nothing is asserted here: the helper must reach a living enemy, and the 60 frames must run
    /// without an exception.
    /// </summary>
    [Theory]
    [InlineData("ui/kit/battleskill.prefab.strova3d")]
    [InlineData("ui/kit/battlestreak.prefab.strova3d")]
    public void ABattleRunsWithADamagedWindowPart(string bundle)
    {
        content.DamageFile(bundle, FileDamage.Corrupted);
        StartGameAndEnterBattle();
        game.RunFrames(60);
    }

    [Fact]
    public void ABattleDoesNotStayPausedForAWindowThatCannotOpen()
    {
        foreach (var window in (string[])["pauseui", "battlebuffui", "deadui", "defeatui"])
            content.DamageFile($"ui/mainmenu/{window}.prefab.strova3d", FileDamage.Corrupted);
        StartGameAndEnterBattle();
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, true);
        // The pause takes effect within the message call, as no frame has run yet. Only the frames
        // that follow may lift it.
        Assert.True(GlobalConstData.IsPause);
        game.RunUntil(static () => !GlobalConstData.IsPause);

        BattleBuffControl.I.ShowBattleBuffUI();
        Assert.True(GlobalConstData.IsPause);
        game.RunUntil(static () => !GlobalConstData.IsPause);

        StageConstData.WatchAD = 1;
        // With deadui and defeatui both damaged, the player's death must still lead back home.
        StageDataManager.RuntimePlayer!.OnKillSelf();
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.Home));
    }

    [Theory]
    [InlineData("ABFiles.txt", FileDamage.Missing, "ABFiles.txt")]
    [InlineData("ABFiles.txt", FileDamage.Empty, "ABFiles.txt")]
    [InlineData("Proj_pavik", FileDamage.Missing, "manifest")]
    [InlineData("Proj_pavik", FileDamage.Corrupted, "manifest")]
    [InlineData("scene/minegamemain.strova.strova3d", FileDamage.Missing, "MineGameMain")]
    [InlineData("scene/minegamemain.strova.strova3d", FileDamage.Corrupted, "MineGameMain")]
    [InlineData("scene/home.strova.strova3d", FileDamage.Missing, "Home")]
    public void TheProgramEndsWithAMessageIfVitalContentIsUnusable(string file, FileDamage damage, string named)
    {
        content.DamageFile(file, damage);
        GameStart.Begin();
        game.RunUntil(static () => Runtime.Current.IsQuitting);
        // The comparison is case-sensitive, so "MineGameMain" must appear in this form although
        // the file name is in lower case.
        Assert.Contains(named, Runtime.Current.FailureReason);
    }

    /// <summary>
    /// Returns once an enemy is alive. Files must be damaged before this call, since it starts the
    /// game.
    /// </summary>
    private void StartGameAndEnterBattle()
    {
        TestBundleServices.Install();
        GameStart.Begin();
        game.RunUntilHome();
        HomeControl.I.EnterBattle(1001, [], BattleMode.LevelMode);
        game.RunUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count > 0);
    }
}
