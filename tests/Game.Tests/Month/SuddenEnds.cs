namespace Pavik.Game.Tests;

/// <summary>Lets the program end without a word at random moments.</summary>
internal sealed class SuddenEnds(Random dice)
{
    public const int All = 50;

    // All of them fit into the month's six thousand taps.
    private const int MostTapsBetween = 180;
    private const int MostFramesAfterTap = 8;

    private int tapsLeft = dice.Next(MostTapsBetween);

    public int Count { get; private set; }

    /// <summary>The player has tapped something.</summary>
    /// <returns>Whether the program ends now.</returns>
    public bool ComeAfterTap(Hand hand)
    {
        if (Count == All || --tapsLeft > 0)
            return false;
        tapsLeft = dice.Next(MostTapsBetween);
        hand.Rest(dice.Next(MostFramesAfterTap));
        Count++;
        return true;
    }
}
