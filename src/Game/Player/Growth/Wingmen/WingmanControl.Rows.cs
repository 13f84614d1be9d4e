namespace Proj_pavik;

/// <content>Finds the table rows of a wingman for a level or star, by default for the present one. Returns null if the table has no such row.</content>
public sealed partial class WingmanControl
{
    private const int MaxStar = 10;

    public WingmanProperties? GetWingmanProperties(int wingmanId) => GetWingmanProperties(wingmanId, GetWingmanLevel(wingmanId));

    public WingmanProperties? GetWingmanProperties(int wingmanId, int level)
        => GetRowId(wingmanId, level) is var id && WingmanPropertiesDictionary.Contain(id) ? WingmanPropertiesDictionary.GetParam(id) : null;

    public WingmanStarPro? GetWingmanStarPro(int wingmanId) => GetWingmanStarPro(wingmanId, GetWingmanStar(wingmanId));

    public WingmanStarPro? GetWingmanStarPro(int wingmanId, int star)
        => GetRowId(wingmanId, star) is var id && WingmanStarProDictionary.Contain(id) ? WingmanStarProDictionary.GetParam(id) : null;

    /// <summary>The table row for the wingman's next star. At the highest star, returns the row for the present one.</summary>
    public WingmanStarPro? GetWingmanStarProNext(int wingmanId) => GetWingmanStarProNext(wingmanId, GetWingmanStar(wingmanId));

    /// <inheritdoc cref="GetWingmanStarProNext(int)"/>
    public WingmanStarPro? GetWingmanStarProNext(int wingmanId, int star) => GetWingmanStarPro(wingmanId, Math.Min(star + 1, MaxStar));

    /// <summary>The table row for the star before the present one. At the first star, returns the row for the present one.</summary>
    public WingmanStarPro? GetWingmanStarProLast(int wingmanId) => GetWingmanStarPro(wingmanId, Math.Max(GetWingmanStar(wingmanId) - 1, 1));

    private static int GetRowId(int wingmanId, int step) => wingmanId * 10000 + step;
}
