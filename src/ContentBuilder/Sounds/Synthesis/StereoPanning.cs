namespace Pavik.ContentBuilder;

internal static class StereoPanning
{
    /// <summary>The volumes of the left and the right channel, for a position from -1 (left) to 1 (right).</summary>
    public static Vector2 GetSideGains(float place) => new(MathF.Min(1, 1 - place), MathF.Min(1, 1 + place));
}
