/*
 * Checks that the player is told when saved data is damaged, locked by another program or not kept
 * at all. Each test brings about one such state and calls AssertHears, which starts the game again
 * and follows the message from the notice on the start screen to a window in the main menu. The
 * tests create their own PlayerRun, because the first one needs a server for some cases.
 */
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class LostRecordTests
{
    private const int Gold = 1001;

    private static string RecordFile => Path.Combine(GamePath.Instance.MineGameDataPath, nameof(CloudSaveManager) + ".txt");

    /// <param name="damaged">Of the record and the one that was read whole at the last start.</param>
    [Theory]
    [InlineData(false, "CloudSaveManager*", "FX.SavedDataLost")]
    [InlineData(false, "CloudSaveManager.txt", "FX.SavedDataEarlier")]
    [InlineData(true, "CloudSaveManager.txt", "FX.SavedDataRestored")]
    public async Task ThePlayerHearsOfADamagedRecord(bool hasAccount, string damaged, string news)
    {
        // The service is started in each case but only connected for a player with an account. It
        // is declared first, so it is disposed after the player who uses it.
        await using var service = await TestService.Start();
        using var player = new PlayerRun(server: hasAccount ? service : null);
        // The 77 gold mark the record: they must come back from the earlier copy or from the
        // account, and be gone when both files are damaged.
        UserDataManager.Instance.RunTimeData.userItem_EncryptList[Gold] = 77;
        player.Return();
        foreach (var file in Directory.GetFiles(GamePath.Instance.MineGameDataPath, damaged))
            File.WriteAllText(file, "damaged");
        AssertHears(player, news);
        Assert.Equal(news != "FX.SavedDataLost", UserItemControl.I.GetItemNum(Gold) == 77);

        // Once is enough.
        player.Return();
        player.Game.Frame(30);
        Assert.Null(WindowHands.Find<UniversalTipUI>());
    }

    [Fact]
    public void ThePlayerHearsOfARecordThatAnotherProgramHolds()
    {
        using var player = new PlayerRun();
        player.Return();
        // FileShare.None keeps the game from opening the file until the block ends, so the whole
        // check must run inside it.
        using (new FileStream(RecordFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            AssertHears(player, "FX.SavedDataHeld");
    }

    [Fact]
    public void ThePlayerHearsThatNothingIsKept()
    {
        using var player = new PlayerRun();
        player.Game.Options = player.Game.Options with { IsDataTemporary = true };
        AssertHears(player, "FX.SavedDataTemporary");
    }

    private static void AssertHears(PlayerRun player, string news)
    {
        // Stops as soon as the notice is visible, so that the frames that follow test how long it
        // stays.
        player.StartAgain(static () => WindowHands.Find<EnterGameUI>()?.Get("Notice").ActiveInHierarchy == true);
        // There is time to read it before anything begins.
        player.Game.Frame(240);
        Assert.Equal(FerroxLang.Get(news), WindowHands.Find<EnterGameUI>()!.Get<Text>("NoticeText").Content);
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalTipUI>() is not null);
        Assert.Equal((BattleEnum.Home, FerroxLang.Get(news)), (GlobalConstData.BattleStatus, WindowHands.Find<UniversalTipUI>()!.Get<Text>("TipsText").Content));
        // The window has to be closed, or a later search for it would find this one.
        player.Game.Press<UniversalTipUI>("btn_right");
    }
}
