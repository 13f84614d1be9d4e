namespace Proj_pavik;

/// <content>The wingmen in the two places, of which the first flies, and the one that was looked at last.</content>
public sealed partial class WingmanControl
{
    private const string PlaceKey = "CurrentUseWingman_";
    private const string OldPlaceKey = "CurrentUseWingman";
    private const string LastWingmanIndex = "LastWingmanIndex";

    /// <summary>The id of the wingman in that place, 0 or 1; 0 when it is empty.</summary>
    public int GetCurrentUseWingman(int place) => Settings.GetData(PlaceKey + place);

    public void SetCurrentUseWingman(int place, int wingmanId) => Settings.SetData(PlaceKey + place, wingmanId);

    /// <summary>If the wingman stands in the other place, the two change places.</summary>
    public void SetUseWingman(int place, int wingmanId)
    {
        var other = 1 - place;
        if (wingmanId != 0 && GetCurrentUseWingman(other) == wingmanId)
            SetCurrentUseWingman(other, GetCurrentUseWingman(place));
        SetCurrentUseWingman(place, wingmanId);
    }

    /// <summary>-1 for an empty place.</summary>
    public int GetWingmanIdBySlotIndex(int place) => GetRowAt(place)?.id ?? -1;

    public string GetWingmanSpriteBySlotIndex(int place) => GetRowAt(place) is { } row ? GetWingmanSprite(row) : "";

    public bool CheckWingmanFight(int wingmanId) => GetCurrentUseWingman(0) == wingmanId || GetCurrentUseWingman(1) == wingmanId;

    /// <summary>Whether one of the player's wingmen stands in neither place.</summary>
    public bool GetWingmanNum() => WingmanDictionary.GetParamList().Exists(row => HasExistWingman(row.id) && !CheckWingmanFight(row.id));

    public WingmanStarPro? GetCurrentUseWingmanStar(int place) => GetRowAt(place) is { } row ? GetWingmanStarPro(row.id) : null;

    /// <summary>The rows of both at their stars; 0 for an empty place.</summary>
    public int[] GetCurrentUseWingmanStar() => [GetCurrentUseWingmanStar(0)?.id ?? 0, GetCurrentUseWingmanStar(1)?.id ?? 0];

    public int GetCurSelectWingmanIndex() => Settings.GetData(LastWingmanIndex);

    public void SetCurSelectWingman(int index) => Settings.SetData(LastWingmanIndex, index);

    private Wingman? GetRowAt(int place) => WingmanDictionary.GetParam(GetCurrentUseWingman(place));

    // Older versions had one place.
    private void TakeOverOldLineUp()
    {
        var wingmanId = Settings.GetData(OldPlaceKey);
        if (wingmanId == 0)
            return;
        SetCurrentUseWingman(0, wingmanId);
        Settings.SetData(OldPlaceKey, 0);
    }
}
