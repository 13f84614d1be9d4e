namespace Pavik.Game.Tests;

/// <summary>Decides at random when the program is killed.</summary>
internal sealed class SuddenEnds(Random dice)
{
    public const int All = 50;

    // The most taps between two ends of the program. With more, not all ends would fit into the month, which has about six thousand taps.
    private const int MostTapsBetween = 180;
    private const int MostFramesAfterTap = 8;

    private int tapsLeft = dice.Next(MostTapsBetween);

    public int Count { get; private set; }

    /// <summary>Must be called after each tap.</summary>
    /// <returns>Whether the program ends now.</returns>
    public bool ComeAfterTap(Hand hand)
    {
        if (Count == All)
            return false;
        tapsLeft--;
        if (tapsLeft > 0)
            return false;
        tapsLeft = dice.Next(MostTapsBetween);
        hand.Rest(dice.Next(MostFramesAfterTap));
        Count++;
        return true;
    }
}
