namespace Proj_pavik;

/// <summary>The player's wingmen: which there are, how they grow and which fly.</summary>
public sealed partial class WingmanControl : PropertiesControlBase<WingmanControl>
{
    private const string LevelKey = "WingmanLevel_";
    private const string StarKey = "WingmanStar_";

    private static SetDataManager Settings => SetDataManager.Instance;

    public override void InitAfterLogin()
    {
        base.InitAfterLogin();
        TakeOverOldLineUp();
        TellOfWrongNumbers();
    }

    /// <summary>1 also for one that the player does not have.</summary>
    public int GetWingmanStar(int wingmanId) => Math.Max(1, Math.Min(Settings.GetData(StarKey + wingmanId), WingmanDictionary.GetParam(wingmanId)?.StarMax ?? 1));

    public void SetWingmanStar(int wingmanId, int star) => Set(StarKey + wingmanId, star);

    /// <summary>0 for one that the player does not have.</summary>
    public int GetWingmanLevel(int wingmanId)
        => HasExistWingman(wingmanId) ? Math.Max(1, Math.Min(Settings.GetData(LevelKey + wingmanId), LevelMax(wingmanId))) : 0;

    public void SetWingmanLevel(int wingmanId, int level) => Set(LevelKey + wingmanId, level);

    /// <summary>The highest level at its star.</summary>
    public int LevelMax(int wingmanId) => GetWingmanStarPro(wingmanId)?.LevelMax ?? 0;

    public bool HasExistWingman(int wingmanId) => Settings.GetData(LevelKey + wingmanId) != 0;

    public bool CheckOwnWingman(int wingmanId) => GetWingmanLevel(wingmanId) != 0;

    public bool CheckWingmanUnlock(int wingmanId) => CheckOwnWingman(wingmanId);

    /// <param name="starRowId">A row of <see cref="WingmanStarPro"/>.</param>
    public bool CheckOwnRealWingman(int starRowId) => WingmanStarProDictionary.GetParam(starRowId) is { } row && CheckOwnWingman(row.WingmanID);

    /// <summary>No higher level is open at its star.</summary>
    public bool isFull(int wingmanId) => GetWingmanLevel(wingmanId) >= LevelMax(wingmanId);

    public bool isFullStar(int wingmanId) => GetWingmanStar(wingmanId) >= (WingmanDictionary.GetParam(wingmanId)?.StarMax ?? 0);

    /// <summary>How many of its level effects it has.</summary>
    public int GetShipDetalLv(int wingmanId) => LevelEffects.Count(WingmanDictionary.GetParam(wingmanId)?.Unlock ?? [], GetWingmanLevel(wingmanId));

    public string GetWingmanSprite(Wingman row) => GetWingmanSprite(row, GetWingmanStar(row.id));

    public string GetWingmanSprite(int wingmanId) => WingmanDictionary.GetParam(wingmanId) is { } row ? GetWingmanSprite(row) : "";

    public string GetWingmanSprite(Wingman row, int star) => StarForm.GetPicture(row.Sprite, star);

    private void Set(string key, int value)
    {
        Settings.SetData(key, value);
        Dirty = true;
    }

    // They are read within the tables, whatever was saved.
    private void TellOfWrongNumbers()
    {
        foreach (var row in WingmanDictionary.GetParamList())
        {
            var (star, level) = (Settings.GetData(StarKey + row.id, defaultValue: 1), Settings.GetData(LevelKey + row.id));
            if (level != 0 && (star, level) != (GetWingmanStar(row.id), GetWingmanLevel(row.id)))
                Log.Error($"The save gives wingman {row.id} star {star} and level {level}; they count as {GetWingmanStar(row.id)} and {GetWingmanLevel(row.id)}.");
        }
    }
}
