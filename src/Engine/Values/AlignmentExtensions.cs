namespace Pavik.Engine;

/// <summary>Finds the share of the free room that lies before what is aligned: 0, a half or 1.</summary>
internal static class AlignmentExtensions
{
    public static float GetLeftSpaceRatio(this Alignment alignment) => (int)alignment % 3 / 2f;

    public static float GetTopSpaceRatio(this Alignment alignment) => (int)alignment / 3 / 2f;
}
