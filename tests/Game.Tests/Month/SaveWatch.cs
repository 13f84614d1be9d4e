using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Follows what is saved. The program can end behind any save, so each has to hold the player as he was after some frame, and the next start has to find him so.</summary>
/// <param name="complain">Hears of what is not.</param>
internal sealed class SaveWatch(Action<string> complain)
{
    // These go on with the time, are worked out anew, or are what the player has only looked at.
    private static readonly string[] Fleeting =
    [
        "has item 1000:", "play A_GetItem_1000:", "has item 1007:", "play MilitaryAddExpTimestamp:", "play OnlineTime:", "day OnlineTimeState_",
        "play TotalPlayerRank:", "play RaceshipPos_", "play GuideGroupState_", "chosen LastShipIndex:", "chosen LastWingmanIndex:",
        "day RedDot_", "day D_BattleItem", "day IsSmallBoxFree_", "day IsLargeBoxFree_", "day IsEBox", "day LT_R_",
    ];

    // From the one that was saved last on.
    private readonly List<SavedState> frames = [];

    // What was missing in a save once. Something else may have come to its end in that very frame; a deed that is saved too soon is so each time.
    private readonly HashSet<string> missed = [];

    private DateTime lastSave;

    private static string Save => FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager), isOfUser: true);

    private static DateTime LastSave => File.GetLastWriteTimeUtc(Path.Combine(GamePath.Instance.MineGameDataPath, $"{nameof(CloudSaveManager)}.txt"));

    /// <summary>The program has begun, for the first time or again.</summary>
    /// <param name="found">As the player was then.</param>
    public void Begin(SavedState found)
    {
        if (frames.Count > 0 && Compare(found) is { Count: > 0 } differences)
            complain($"the next start finds {string.Join(", ", differences)}");
        frames.Clear();
        frames.AddRange(SavedState.Read(Save), SavedState.Read());
        lastSave = LastSave;
    }

    /// <summary>A frame is over.</summary>
    public void Follow()
    {
        frames.Add(SavedState.Read());
        var time = LastSave;
        if (time == lastSave)
            return;
        lastSave = time;
        var save = SavedState.Read(Save);
        var differences = Compare(save);
        if (differences.Count == 0)
            return;
        // The next start can find no other.
        frames.Add(save);
        if (!differences.TrueForAll(difference => missed.Add(difference.Split(':')[0])))
            complain($"a save has {string.Join(", ", differences)}");
    }

    private static bool IsFleeting(string difference) => Array.Exists(Fleeting, difference.StartsWith);

    /// <returns>How the state differs from the frame that is most like it. Those before that are of no matter any more.</returns>
    private List<string> Compare(SavedState state)
    {
        List<string>? least = null;
        for (var frame = frames.Count - 1; frame >= 0; frame--)
        {
            var differences = state.FindDifferences(frames[frame]);
            differences.RemoveAll(IsFleeting);
            if (differences.Count == 0)
            {
                frames.RemoveRange(0, frame);
                return [];
            }

            if (least is null || differences.Count < least.Count)
                least = differences;
        }

        return least!;
    }
}
