namespace Proj_pavik;

/// <content>The two places for wingmen, of which the first one flies. Also remembers the wingman that the player looked at last.</content>
public sealed partial class WingmanControl
{
    private const string LineUpPlaceKeyPrefix = "CurrentUseWingman_";
    private const string OldLineUpPlaceKey = "CurrentUseWingman";
    private const string LastWingmanIndexKey = "LastWingmanIndex";

    /// <summary>The id of the wingman in the given place, which is 0 or 1. Returns 0 if the place is empty.</summary>
    public int GetCurrentUseWingman(int place) => SetDataManager.GetData(LineUpPlaceKeyPrefix + place);

    public void SetCurrentUseWingman(int place, int wingmanId) => SetDataManager.SetData(LineUpPlaceKeyPrefix + place, wingmanId);

    /// <summary>Puts a wingman into a place. If it is already in the other place, the two wingmen change places.</summary>
    public void SetUseWingman(int place, int wingmanId)
    {
        var other = 1 - place;
        if (wingmanId != 0 && GetCurrentUseWingman(other) == wingmanId)
            SetCurrentUseWingman(other, GetCurrentUseWingman(place));
        SetCurrentUseWingman(place, wingmanId);
    }

    /// <summary>The id of the wingman in this place; -1 if the place is empty.</summary>
    public int GetWingmanIdBySlotIndex(int place) => GetWingmanInLineUp(place)?.id ?? -1;

    public string GetWingmanSpriteBySlotIndex(int place) => GetWingmanInLineUp(place) is { } row ? GetWingmanSprite(row) : "";

    public bool CheckWingmanFight(int wingmanId) => GetCurrentUseWingman(0) == wingmanId || GetCurrentUseWingman(1) == wingmanId;

    /// <summary>Whether the player has a wingman that is in neither of the two places.</summary>
    public bool GetWingmanNum() => WingmanDictionary.GetParamList().Exists(row => HasExistWingman(row.id) && !CheckWingmanFight(row.id));

    public WingmanStarPro? GetCurrentUseWingmanStar(int place) => GetWingmanInLineUp(place) is { } row ? GetWingmanStarPro(row.id) : null;

    /// <summary>The ids of the table rows for both chosen wingmen at their present stars; 0 for an empty place.</summary>
    public int[] GetCurrentUseWingmanStar() => [GetCurrentUseWingmanStar(0)?.id ?? 0, GetCurrentUseWingmanStar(1)?.id ?? 0];

    public int GetCurSelectWingmanIndex() => SetDataManager.GetData(LastWingmanIndexKey);

    public void SetCurSelectWingman(int index) => SetDataManager.SetData(LastWingmanIndexKey, index);

    private Wingman? GetWingmanInLineUp(int place) => WingmanDictionary.GetParam(GetCurrentUseWingman(place));

    // Older versions had only one place for a wingman. Its wingman moves to the first of the two places.
    private void MigrateOldLineUp()
    {
        var wingmanId = SetDataManager.GetData(OldLineUpPlaceKey);
        if (wingmanId == 0)
            return;
        SetCurrentUseWingman(0, wingmanId);
        SetDataManager.SetData(OldLineUpPlaceKey, 0);
    }
}
