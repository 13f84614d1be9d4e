/*
 * Performs one rewarded action in a running game and compares the save file on disk with the
 * counters in memory. The constructor brings the game to the home screen and starts an event, so
 * that the action also touches that event's goals. No frame runs between the action and the
 * comparison, so a counter raised after the save was written shows up as a difference.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests that every save is complete, because the program can end right after it.</summary>
public sealed class SaveCompletenessTests : IDisposable
{
    private const int ShipCallId = 2;

    private static readonly Dictionary<string, Action> RewardActions = new()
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

    public SaveCompletenessTests()
    {
        player.RestartAndRunUntil(static () => HomeArrival.IsHomeReady);
        // Opening boxes of supplies is one of this event's goals.
        ActivitySystem.I.AddActiveInfo(ShipCallId);
        player.Game.RunFrames(10);
    }

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("rest")]
    [InlineData("duel")]
    [InlineData("last light")]
    [InlineData("supplies")]
    public void ASaveContainsAnActionAndAllItsCounters(string deed)
    {
        // Null if nothing has been saved yet, which also differs from the time of a new save.
        var saves = SavedData?.VersionSaveTime;
        RewardActions[deed]();
        // The property decrypts and reads the file at each use, so one copy is kept for all the
        // comparisons.
        var saved = SavedData!;
        Assert.NotEqual(saves, saved.VersionSaveTime);
        Assert.Equal(ReadCounters(PlayDataManager.Instance.OnSave().stringIntKVList), ReadCounters(saved.playData!.stringIntKVList));
        Assert.Equal(ReadCounters(DailyDataManager.Instance.OnSave().stringIntKVList), ReadCounters(saved.dailyData!.stringIntKVList));
    }

    private static CloudSaveManager.CloudData_Save? SavedData
        => CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true));

    /// <summary>
    /// Tuples compare by value, so the assertions check names, values and their order, not object
    /// identity.
    /// </summary>
    private static IEnumerable<(string, int)> ReadCounters(List<stringIntKV>? counters) => counters!.Select(static counter => (counter.n, counter.v));
}
