namespace Proj_pavik;

/// <content>The line-up: three ships for battles, of which the first one flies. Also remembers the ship that the player looked at last.</content>
public sealed partial class PlayerShipControl
{
    private const string LastShipIndexKey = "LastShipIndex";

    private static readonly string[] LineUpPlaceKeys = [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];

    private static SetDataManager Settings => SetDataManager.Instance;

    /// <summary>The ship in that place, if the player has it.</summary>
    public ShipShowData? GetShipShowData(string place) => GetShipData(Settings.GetData(place))?.GetShipShowData();

    /// <summary>The ids of the table rows for the three ships at their present stars; 0 for an empty place.</summary>
    public int[] GetBattleShipRowIds() => Array.ConvertAll(LineUpPlaceKeys, place => GetShipData(Settings.GetData(place))?.GetPlayShipID() ?? 0);

    public bool IsShipInBattle(ShipShowData row) => Array.Exists(LineUpPlaceKeys, place => GetShipShowData(place) == row);

    /// <summary>
    /// Puts the ship into this place of the line-up. If the ship was in the second or third place before, the first ship of the line-up moves there.
    /// To exchange two ships, call this method for both places.
    /// </summary>
    /// <param name="shipId">The id of the ship; 0 to leave the place empty.</param>
    public void SetBattleShipId(string place, int shipId)
    {
        var old = Array.ConvertAll(LineUpPlaceKeys, static each => Settings.GetData(each));
        if (Settings.GetData(place) == shipId)
            return;
        Settings.SetData(place, shipId);
        var left = Array.IndexOf(old, shipId, 1);
        if (shipId != 0 && left > 0)
            Settings.SetData(LineUpPlaceKeys[left], old[0]);
    }

    /// <summary>Puts a new ship into the first place of the line-up. The other ships move back by one place, and the last one leaves the line-up.</summary>
    public void PostPoneBattleShip(int shipId)
    {
        if (Array.Exists(LineUpPlaceKeys, place => Settings.GetData(place) == shipId))
            return;
        for (var i = LineUpPlaceKeys.Length - 1; i > 0; i--)
            Settings.SetData(LineUpPlaceKeys[i], Settings.GetData(LineUpPlaceKeys[i - 1]));
        Settings.SetData(LineUpPlaceKeys[0], shipId);
    }

    /// <summary>
    /// If the player doesn't have the first ship of the line-up,
    /// replaces it by another one from the line-up or, if there is none, by any other ship.
    /// </summary>
    public void CheckShipInBattle()
    {
        if (HasShipAt(LineUpPlaceKeys[0]))
            return;
        var next = Array.Find(LineUpPlaceKeys, HasShipAt);
        SetBattleShipId(LineUpPlaceKeys[0], next is null ? GetAllShip().Keys.FirstOrDefault(UserDataManager.FirstShipId) : Settings.GetData(next));
    }

    /// <summary>Whether the player has a ship in the first place of the line-up. If not, a message tells the player.</summary>
    public bool IsCanFight()
    {
        var canFight = HasShipAt(LineUpPlaceKeys[0]);
        if (!canFight)
            EasyFunction.ShowMessage(FerroxEntry.GetModule<LangModule>().Get("NoMainShip"));
        return canFight;
    }

    /// <summary>Whether a place of the line-up is empty, and the player has a ship for it.</summary>
    public bool IsCanSwitchShip() => LineUpPlaceKeys.Count(HasShipAt) < Math.Min(LineUpPlaceKeys.Length, GetAllShip().Count);

    public void SetCurSelectShip(int index) => Settings.SetData(LastShipIndexKey, index);

    public int GetCurSelectShipIndex() => Settings.GetData(LastShipIndexKey);

    private bool HasShipAt(string place) => CheckOwnShip(Settings.GetData(place));
}
