namespace Pavik.Game.Tests;

/// <summary>Lets the program end without a word at random moments, and knows what the next start has to find.</summary>
internal sealed class SuddenEnds(Random dice)
{
    public const int All = 50;

    // So that they are spread over the month's seven thousand taps
    private const int MostTapsBetween = 240;
    private const int MostFramesAfterTap = 8;

    // These go on with the time, are worked out anew, or may be seen twice.
    private static readonly string[] Fleeting =
    [
        "item 1007:", "play A_GetItem_1007:", "play MilitaryAddExpTimestamp:", "play OnlineTime:", "play PlayerRank:", "play TotalPlayerRank:", "play sr_", "play Insert_", "play ActivePopUp",
        "play GuideGroupState_", "day RedDot_", "day HasDSReset_", "day IsSmallBoxFree_", "day IsLargeBoxFree_",
        // Home leads on again from the last mission of a planet.
        "play NextPlanetMission:", "play LastPlanet:", "play PlanetMission_",
        // A battle that was won is saved at once, and its last enemies may still fall.
        "play B_KillEnemyCount:",
    ];

    private readonly List<SavedState> known = [];
    private int tapsLeft = dice.Next(MostTapsBetween);

    public int Count { get; private set; }

    /// <summary>The player is about to tap something.</summary>
    public void Remember()
    {
        if (Count < All)
            known.Add(SavedState.Read());
    }

    /// <summary>The player has tapped something.</summary>
    /// <returns>Whether the program ends now.</returns>
    public bool ComeAfterTap(Hand hand)
    {
        if (Count == All || --tapsLeft > 0)
            return false;
        tapsLeft = dice.Next(MostTapsBetween);
        hand.Rest(dice.Next(MostFramesAfterTap));
        Remember();
        Count++;
        return true;
    }

    /// <summary>What is neither as it was before some tap nor as it was after it: something came twice or not at all.</summary>
    public IEnumerable<string> FindFaults(SavedState found)
    {
        var faults = known.Select(found.FindDifferences).Select(static differences => differences.FindAll(static one => !IsFleeting(one))).MinBy(static differences => differences.Count)!;
        known.Clear();
        return faults;
    }

    // That something can be taken is found out anew; that it was taken is not.
    private static bool IsFleeting(string difference) => Array.Exists(Fleeting, difference.StartsWith) || (difference.Contains("State_") && (difference.EndsWith(": 0, 1") || difference.EndsWith(": 1, 0")));
}
