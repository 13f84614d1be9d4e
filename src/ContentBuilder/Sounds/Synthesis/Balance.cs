namespace Pavik.ContentBuilder;

internal static class Balance
{
    /// <summary>The volumes of both sides for a place from -1, the left, to 1, the right.</summary>
    public static Vector2 Of(float place) => new(MathF.Min(1, 1 - place), MathF.Min(1, 1 + place));
}
