namespace Pavik.Game.Tests;

/// <summary>Something in the field as a player sees it: where it is, how large, and how it moves.</summary>
/// <param name="Half">Half of its width and height.</param>
/// <param name="Way">Units a second.</param>
/// <param name="Bend">How much the way changes in a second.</param>
internal readonly record struct Sight(int Layer, Vector2 Place, Vector2 Half, Vector2 Way, Vector2 Bend)
{
    // Nobody can tell how a bend goes on after that.
    private const float SecondsOfBend = 0.25f;

    /// <summary>Whether it flies in waves or circles.</summary>
    public bool IsBending => Bend.Length() > Way.Length();

    public Vector2 PlaceIn(float seconds)
    {
        var bending = Math.Min(seconds, SecondsOfBend);
        return Place + Way * seconds + Bend * (bending * bending / 2);
    }
}
