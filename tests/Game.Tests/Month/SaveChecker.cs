using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>
/// Checks every save. The program can end after any save, so each save has to hold the player's state as it was after one of the frames, and the
/// next start has to find this state.
/// </summary>
/// <param name="complain">Gets a line for each save or start that is wrong.</param>
internal sealed class SaveChecker(Action<string> complain)
{
    // Values that may differ, because they change with time, are computed again, or only note what the player has looked at.
    private static readonly string[] IgnoredDifferences =
    [
        "has item 1000:", "play A_GetItem_1000:", "has item 1007:", "play MilitaryAddExpTimestamp:", "play OnlineTime:", "day OnlineTimeState_",
        "play TotalPlayerRank:", "play RaceshipPos_", "play GuideGroupState_", "chosen LastShipIndex:", "chosen LastWingmanIndex:",
        "day RedDot_", "day D_BattleItem", "day IsSmallBoxFree_", "day IsLargeBoxFree_", "day IsEBox", "day LT_R_",
    ];

    // The player's state after each frame, beginning with the state that was saved last.
    private readonly List<SavedState> frameStates = [];

    // Differences that were found in one save. A single difference may be chance, because something else ended in the same frame.
    // If a value is really saved at the wrong time, it differs in other saves as well, and is reported then.
    private readonly HashSet<string> suspectedDifferences = [];

    private DateTime lastSaveTime;

    private static string SaveText => FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true);

    private static DateTime SaveFileTime => File.GetLastWriteTimeUtc(Path.Combine(GamePath.Instance.MineGameDataPath, $"{nameof(CloudSaveManager)}.txt"));

    /// <summary>Must be called when the program has started, for the first time or again.</summary>
    /// <param name="found">The player's state at that moment.</param>
    public void CheckStart(SavedState found)
    {
        if (frameStates.Count > 0 && FindFewestDifferences(found) is { Count: > 0 } differences)
            complain($"the next start finds {string.Join(", ", differences)}");
        frameStates.Clear();
        frameStates.AddRange(SavedState.ParseSave(SaveText), SavedState.CaptureCurrent());
        lastSaveTime = SaveFileTime;
    }

    /// <summary>Must be called after each frame.</summary>
    public void CheckFrame()
    {
        frameStates.Add(SavedState.CaptureCurrent());
        var time = SaveFileTime;
        if (time == lastSaveTime)
            return;
        lastSaveTime = time;
        var save = SavedState.ParseSave(SaveText);
        var differences = FindFewestDifferences(save);
        if (differences.Count == 0)
            return;
        // The next start will find this state, so it counts as correct from now on.
        frameStates.Add(save);
        if (!differences.TrueForAll(difference => suspectedDifferences.Add(difference.Split(':')[0])))
            complain($"a save has {string.Join(", ", differences)}");
    }

    private static bool IsIgnored(string difference) => Array.Exists(IgnoredDifferences, difference.StartsWith);

    /// <returns>The differences between the state and the frame that is most like it. If there are none, all earlier frames are forgotten.</returns>
    private List<string> FindFewestDifferences(SavedState state)
    {
        List<string>? least = null;
        for (var frame = frameStates.Count - 1; frame >= 0; frame--)
        {
            var differences = state.FindDifferences(frameStates[frame]);
            differences.RemoveAll(IsIgnored);
            if (differences.Count == 0)
            {
                frameStates.RemoveRange(0, frame);
                return [];
            }

            if (least is null || differences.Count < least.Count)
                least = differences;
        }

        return least!;
    }
}
