namespace Pavik.Engine;

/// <summary>The names that templates use for object layers; the other numbers up to 31 are free.</summary>
public static class Layers
{
    public const int Count = 32;

    private static readonly Dictionary<string, int> LayerNumbers = new()
    {
        ["Default"] = 0,
        ["UI"] = 5,
        ["Player"] = 8,
        ["PlayerBullet"] = 9,
        ["Enemy"] = 10,
        ["EnemyBullet"] = 11,
        ["EnemyLaserStop"] = 12,
        ["Pickup"] = 13,
        ["Maze"] = 14,
        ["PlayerLaserStop"] = 15,
        ["DestroyArea"] = 16,
        ["SideWall"] = 17,
        ["EndWall"] = 18,
    };

    public static IEnumerable<string> Names => LayerNumbers.Keys;

    /// <summary>Reads a layer from its name or its number.</summary>
    public static bool TryParse(string text, out int layer)
        => LayerNumbers.TryGetValue(text, out layer) || (int.TryParse(text, out layer) && layer is >= 0 and < Count);
}
