/*
 * Runs each deed from a table by its name and then checks that the file it wrote already holds the
 * final play and daily counters. The constructor first restarts the player's game up to the home
 * screen, adds an active event and lets ten frames pass, so that start-up work is less likely to
 * mix with the deed. Saved reads the file, while OnSave of the two data managers gives the current
 * state to compare it with.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests that every save is complete, because the program can end right after it.</summary>
public sealed class SaveMomentTests : IDisposable
{
    private const int TheCall = 2;

    private static readonly Dictionary<string, Action> Deeds = new()
    {
        ["rest"] = static () => HangupControl.I.ShowGetHangupUI(480),
        ["duel"] = static () => PvpMatchControl.I.EnterPvpGame(),
        ["last light"] = static () => PvpMatchControl.I.EnterSurPvpGame(),
        ["supplies"] = static () =>
        {
            StoreControl.I.OpenAdSupplyBox(isWatched: true);
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        },
    };

    // On a desktop, players get the rewards for videos without watching any.
    private readonly PlayerRun player = new(waits: true) { BeforeStart = static () => NativeBridge.Current = new DesktopBridge() };

    public SaveMomentTests()
    {
        player.StartAgain(static () => Arrival.IsHomeReady);
        // Opening boxes of supplies is one of this event's goals.
        ActivitySystem.I.AddActiveInfo(TheCall);
        player.Game.Frame(10);
    }

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("rest")]
    [InlineData("duel")]
    [InlineData("last light")]
    [InlineData("supplies")]
    public void ASaveContainsAnActionAndAllItsCounters(string deed)
    {
        var saves = Saved?.VersionSaveTime;
        Deeds[deed]();
        var saved = Saved!;
        // Without this check, an old file whose counters happen to match would pass although the
        // deed saved nothing.
        Assert.NotEqual(saves, saved.VersionSaveTime);
        // Both sides are lists in the same order, so a missing, extra or outdated counter fails
        // the test.
        Assert.Equal(Read(PlayDataManager.Instance.OnSave().stringIntKVList), Read(saved.playData!.stringIntKVList));
        Assert.Equal(Read(DailyDataManager.Instance.OnSave().stringIntKVList), Read(saved.dailyData!.stringIntKVList));
    }

    private static CloudSaveManager.CloudData_Save? Saved
        => CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true));

    private static IEnumerable<(string, int)> Read(List<stringIntKV>? counters) => counters!.Select(static counter => (counter.n, counter.v));
}
