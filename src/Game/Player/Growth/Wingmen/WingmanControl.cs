namespace Proj_pavik;

/// <summary>
/// The player's wingmen, small ships that fly beside the player's own:
/// which ones there are, how they are improved, and which ones are chosen.
/// </summary>
public sealed partial class WingmanControl : PropertiesControlBase<WingmanControl>
{
    private const string LevelKeyPrefix = "WingmanLevel_";
    private const string StarKeyPrefix = "WingmanStar_";

    private static SetDataManager SetDataManager => SetDataManager.Instance;

    public override void InitAfterLogin()
    {
        base.InitAfterLogin();
        MigrateOldLineUp();
        LogInvalidSavedLevels();
    }

    /// <summary>The star of the wingman; 1 if the player doesn't have it.</summary>
    public int GetWingmanStar(int wingmanId)
        => Math.Max(1, Math.Min(SetDataManager.GetData(StarKeyPrefix + wingmanId), WingmanDictionary.GetParam(wingmanId)?.StarMax ?? 1));

    public void SetWingmanStar(int wingmanId, int star) => SaveValue(StarKeyPrefix + wingmanId, star);

    /// <summary>The level of the wingman; 0 if the player doesn't have it.</summary>
    public int GetWingmanLevel(int wingmanId)
        => HasExistWingman(wingmanId) ? Math.Max(1, Math.Min(SetDataManager.GetData(LevelKeyPrefix + wingmanId), LevelMax(wingmanId))) : 0;

    public void SetWingmanLevel(int wingmanId, int level) => SaveValue(LevelKeyPrefix + wingmanId, level);

    /// <summary>The highest level that the wingman can have at its present star.</summary>
    public int LevelMax(int wingmanId) => GetWingmanStarPro(wingmanId)?.LevelMax ?? 0;

    public bool HasExistWingman(int wingmanId) => SetDataManager.GetData(LevelKeyPrefix + wingmanId) != 0;

    public bool CheckOwnWingman(int wingmanId) => GetWingmanLevel(wingmanId) != 0;

    public bool CheckWingmanUnlock(int wingmanId) => CheckOwnWingman(wingmanId);

    /// <param name="starRowId">A row of <see cref="WingmanStarPro"/>.</param>
    public bool CheckOwnRealWingman(int starRowId) => WingmanStarProDictionary.GetParam(starRowId) is { } row && CheckOwnWingman(row.WingmanID);

    /// <summary>Whether the wingman has the highest level for its present star.</summary>
    public bool isFull(int wingmanId) => GetWingmanLevel(wingmanId) >= LevelMax(wingmanId);

    public bool isFullStar(int wingmanId) => GetWingmanStar(wingmanId) >= (WingmanDictionary.GetParam(wingmanId)?.StarMax ?? 0);

    /// <summary>How many of its additional effects the wingman has at its level.</summary>
    public int GetShipDetalLv(int wingmanId) => LevelEffects.Count(WingmanDictionary.GetParam(wingmanId)?.Unlock ?? [], GetWingmanLevel(wingmanId));

    public string GetWingmanSprite(Wingman row) => GetWingmanSprite(row, GetWingmanStar(row.id));

    public string GetWingmanSprite(int wingmanId) => WingmanDictionary.GetParam(wingmanId) is { } row ? GetWingmanSprite(row) : "";

    public string GetWingmanSprite(Wingman row, int star) => StarAppearance.GetSpriteName(row.Sprite, star);

    private void SaveValue(string key, int value)
    {
        SetDataManager.SetData(key, value);
        Dirty = true;
    }

    // Logs saved stars and levels that are higher than the tables allow. The methods that return stars and levels reduce such numbers.
    private void LogInvalidSavedLevels()
    {
        foreach (var row in WingmanDictionary.GetParamList())
        {
            var savedStar = SetDataManager.GetData(StarKeyPrefix + row.id, defaultValue: 1);
            var savedLevel = SetDataManager.GetData(LevelKeyPrefix + row.id);
            if (savedLevel == 0)
                continue;
            var star = GetWingmanStar(row.id);
            var level = GetWingmanLevel(row.id);
            if (savedStar != star || savedLevel != level)
                Log.Error($"The save has star {savedStar} and level {savedLevel} for wingman {row.id}, which is not possible, "
                    + $"so the game uses {star} and {level}.");
        }
    }
}
