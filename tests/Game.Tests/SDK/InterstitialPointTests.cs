/*
 * Checks at which moments of play an interstitial advert appears, given the settings text that the
 * platform returns. The constructor first brings a game with content to its home screen. The
 * theory then puts its text in place, lets InsertADControl read it, and compares the stored advert
 * count before and after a moment, moving the device clock in between.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class InterstitialPointTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public InterstitialPointTests()
    {
        GameStart.Begin();
        game.RunUntilHome();
    }

    private static InsertADControl InsertADControl => InsertADControl.I;

    private static int ShownAdvertCount => PlayDataControl.I.GetData("InsertTime");

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("1_1_180_1", 180, true, true, true)]
    [InlineData("0_1_60_0", 60, false, true, false)]
    [InlineData("0_1", 180, false, true, false)]
    [InlineData("1_x_-5", 180, true, false, false)]
    [InlineData("", 180, false, false, false)]
    public void ThePlatformDecidesWhereInterstitialsAppear(string points, int seconds, bool afterWins, bool betweenTabs, bool beforeBattles)
    {
        game.Platform.Answers["getOnlineConfigParams"] = points;
        InsertADControl.InitAfterLogin();

        Assert.Equal(afterWins, ShowsAdvert(static () => InsertADControl.CheckPassInsert(1005)));
        PlayDataControl.I.SetData(StrConst.FirstInsert, 1);
        // The time until the next advert begins with the login, and again with each advert.
        AdvanceClock(seconds);
        // The wait must be exceeded, not just reached: with 180 seconds, no advert comes at 180
        // and one may come at 181.
        Assert.False(ShowsAdvert(InsertADControl.CheckUISwitch));
        AdvanceClock(1);
        Assert.Equal(betweenTabs, ShowsAdvert(InsertADControl.CheckUISwitch));
        Assert.False(ShowsAdvert(static () => InsertADControl.CheckEnterBattle(1005)));
        // The clock has not moved since the tab advert, so the first row shows that an advert
        // before a battle does not wait for the interval.
        Assert.Equal(beforeBattles, ShowsAdvert(static () => InsertADControl.CheckEnterBattle(1006)));
        Assert.Empty(game.Errors);
    }

    private static bool ShowsAdvert(Action moment)
    {
        var before = ShownAdvertCount;
        moment();
        return ShownAdvertCount > before;
    }

    private static void AdvanceClock(int seconds) => Runtime.Current.Device.UtcNow = Time.UtcNow.AddSeconds(seconds);
}
