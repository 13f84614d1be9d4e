namespace Pavik.Game.Tests;

/// <summary>Something in the field as a player sees it: where it is, how large, and how it moves.</summary>
/// <param name="Half">Half of its width and height.</param>
/// <param name="Way">Units a second.</param>
internal readonly record struct Sight(int Layer, Vector2 Place, Vector2 Half, Vector2 Way)
{
    public Vector2 PlaceIn(float seconds) => Place + Way * seconds;
}
