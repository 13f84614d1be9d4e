namespace Pavik.Engine;

/// <summary>How much of the room that is left lies before what is aligned: none, half or all of it.</summary>
internal static class AlignmentShares
{
    public static float ShareLeft(this Alignment alignment) => (int)alignment % 3 / 2f;

    public static float ShareAbove(this Alignment alignment) => (int)alignment / 3 / 2f;
}
