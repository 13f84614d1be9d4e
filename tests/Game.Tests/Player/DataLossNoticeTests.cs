/*
 * Checks what the player is told when the saved data is damaged, locked or only temporary. Each
 * test first brings the files or options into the bad state, then calls AssertDataLossNotice,
 * which does the restart itself, reads the notice on the entry screen, then the tip window at
 * home, and presses its button. The state must therefore exist before that call and last until it
 * returns.
 */
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class DataLossNoticeTests
{
    private static string SaveFilePath => Path.Combine(GamePath.Instance.MineGameDataPath, nameof(CloudSaveManager) + ".txt");

    /// <param name="damaged">The files that are damaged: only the record, or also the copy that was read without an error at the last start.</param>
    [Theory]
    [InlineData(false, "CloudSaveManager*", "FX.SavedDataLost")]
    [InlineData(false, "CloudSaveManager.txt", "FX.SavedDataEarlier")]
    [InlineData(true, "CloudSaveManager.txt", "FX.SavedDataRestored")]
    public async Task ThePlayerIsToldAboutADamagedSave(bool hasAccount, string damaged, string news)
    {
        await using var service = await TestService.Start();
        using var player = new PlayerRun(server: hasAccount ? service : null);
        // 77 marks the save. The restart that follows reads it without an error, so a readable
        // copy with 77 exists before the files are damaged.
        UserDataManager.Instance.RunTimeData.userItem_EncryptList[Gold] = 77;
        player.CloseAndRestart();
        foreach (var file in Directory.GetFiles(GamePath.Instance.MineGameDataPath, damaged))
            File.WriteAllText(file, "damaged");
        AssertDataLossNotice(player, news);
        // The gold must be 77 in the earlier and the restored case, and must differ from 77 when
        // the data is lost.
        Assert.Equal(news != "FX.SavedDataLost", UserItemControl.I.GetItemNum(Gold) == 77);

        // The player is told only once.
        player.CloseAndRestart();
        player.Game.RunFrames(30);
        Assert.Null(WindowActions.FindWindow<UniversalTipUI>());
    }

    [Fact]
    public void ThePlayerIsToldAboutALockedSaveFile()
    {
        using var player = new PlayerRun();
        // This restart leaves a save file behind, as FileMode.Open throws if there is none.
        // FileShare.None then refuses other opens until the helper has finished.
        player.CloseAndRestart();
        using (new FileStream(SaveFilePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            AssertDataLossNotice(player, "FX.SavedDataHeld");
    }

    [Fact]
    public void ThePlayerIsToldThatNothingWillBeSaved()
    {
        using var player = new PlayerRun();
        player.Game.Options = player.Game.Options with { IsDataTemporary = true };
        AssertDataLossNotice(player, "FX.SavedDataTemporary");
    }

    private static void AssertDataLossNotice(PlayerRun player, string news)
    {
        player.RestartAndRunUntil(static () => WindowActions.FindWindow<EnterGameUI>()?.Get("Notice").ActiveInHierarchy == true);
        // Waits, because the player gets time to read the text before anything begins.
        player.Game.RunFrames(240);
        Assert.Equal(FerroxLang.Get(news), WindowActions.FindWindow<EnterGameUI>()!.Get<Text>("NoticeText").Content);
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalTipUI>() is not null);
        Assert.Equal(
            (BattleEnum.Home, FerroxLang.Get(news)),
            (GlobalConstData.BattleStatus, WindowActions.FindWindow<UniversalTipUI>()!.Get<Text>("TipsText").Content));
        player.Game.Press<UniversalTipUI>("btn_right");
    }
}
