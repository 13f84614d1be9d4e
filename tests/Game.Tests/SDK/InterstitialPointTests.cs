using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class InterstitialPointTests : IDisposable
{
    private readonly GameRun run = GameRun.CreateWithContent();

    public InterstitialPointTests()
    {
        GameStart.Begin();
        run.RunUntilHome();
    }

    private static InsertADControl Adverts => InsertADControl.I;

    private static int ShownAdvertCount => PlayDataControl.I.GetData("InsertTime");

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("1_1_180_1", 180, true, true, true)]
    [InlineData("0_1_60_0", 60, false, true, false)]
    [InlineData("0_1", 180, false, true, false)]
    [InlineData("1_x_-5", 180, true, false, false)]
    [InlineData("", 180, false, false, false)]
    public void ThePlatformDecidesWhereInterstitialsAppear(string points, int seconds, bool afterWins, bool betweenTabs, bool beforeBattles)
    {
        run.Platform.Answers["getOnlineConfigParams"] = points;
        Adverts.InitAfterLogin();

        Assert.Equal(afterWins, ShowsAdvert(static () => Adverts.CheckPassInsert(1005)));
        PlayDataControl.I.SetData(StrConst.FirstInsert, 1);
        // The time until the next advert begins with the login, and again with each advert.
        AdvanceClock(seconds);
        Assert.False(ShowsAdvert(Adverts.CheckUISwitch));
        AdvanceClock(1);
        Assert.Equal(betweenTabs, ShowsAdvert(Adverts.CheckUISwitch));
        Assert.False(ShowsAdvert(static () => Adverts.CheckEnterBattle(1005)));
        Assert.Equal(beforeBattles, ShowsAdvert(static () => Adverts.CheckEnterBattle(1006)));
        Assert.Empty(run.Errors);
    }

    private static bool ShowsAdvert(Action moment)
    {
        var before = ShownAdvertCount;
        moment();
        return ShownAdvertCount > before;
    }

    private static void AdvanceClock(int seconds) => Runtime.Current.Device.UtcNow = Time.UtcNow.AddSeconds(seconds);
}
