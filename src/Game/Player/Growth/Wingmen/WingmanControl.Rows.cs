namespace Proj_pavik;

/// <content>The rows of a wingman at a level or star, by default its own; none where the table ends.</content>
public sealed partial class WingmanControl
{
    private const int HighestStar = 10;

    public WingmanProperties? GetWingmanProperties(int wingmanId) => GetWingmanProperties(wingmanId, GetWingmanLevel(wingmanId));

    public WingmanProperties? GetWingmanProperties(int wingmanId, int level)
        => GetRowId(wingmanId, level) is var id && WingmanPropertiesDictionary.Contain(id) ? WingmanPropertiesDictionary.GetParam(id) : null;

    public WingmanStarPro? GetWingmanStarPro(int wingmanId) => GetWingmanStarPro(wingmanId, GetWingmanStar(wingmanId));

    public WingmanStarPro? GetWingmanStarPro(int wingmanId, int star)
        => GetRowId(wingmanId, star) is var id && WingmanStarProDictionary.Contain(id) ? WingmanStarProDictionary.GetParam(id) : null;

    /// <summary>The highest star has itself for a next one.</summary>
    public WingmanStarPro? GetWingmanStarProNext(int wingmanId) => GetWingmanStarProNext(wingmanId, GetWingmanStar(wingmanId));

    /// <inheritdoc cref="GetWingmanStarProNext(int)"/>
    public WingmanStarPro? GetWingmanStarProNext(int wingmanId, int star) => GetWingmanStarPro(wingmanId, Math.Min(star + 1, HighestStar));

    /// <summary>The first star has itself for the one before.</summary>
    public WingmanStarPro? GetWingmanStarProLast(int wingmanId) => GetWingmanStarPro(wingmanId, Math.Max(GetWingmanStar(wingmanId) - 1, 1));

    private static int GetRowId(int wingmanId, int step) => wingmanId * 10000 + step;
}
