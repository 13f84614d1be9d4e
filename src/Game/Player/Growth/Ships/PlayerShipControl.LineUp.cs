namespace Proj_pavik;

/// <content>The three ships that go into battle, of which the first flies, and the one that was looked at last.</content>
public sealed partial class PlayerShipControl
{
    private const string LastShipIndex = "LastShipIndex";

    private static readonly string[] Places = [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];

    private static SetDataManager Settings => SetDataManager.Instance;

    /// <summary>The ship in that place, if the player has it.</summary>
    public ShipShowData? GetShipShowData(string place) => GetShipData(Settings.GetData(place))?.GetShipShowData();

    /// <summary>The rows of the three ships at their stars; 0 for a place without one.</summary>
    public int[] GetBattleShips() => Array.ConvertAll(Places, place => GetShipData(Settings.GetData(place))?.GetPlayShipID() ?? 0);

    public bool IsShipInBattle(ShipShowData row) => Array.Exists(Places, place => GetShipShowData(place) == row);

    /// <summary>Where the ship stood before comes the one that flew. Two places change their ships with two calls.</summary>
    /// <param name="shipId">0 to leave the place empty.</param>
    public void SetBattleShipId(string place, int shipId)
    {
        var old = Array.ConvertAll(Places, static each => Settings.GetData(each));
        if (Settings.GetData(place) == shipId)
            return;
        Settings.SetData(place, shipId);
        var left = Array.IndexOf(old, shipId, 1);
        if (shipId != 0 && left > 0)
            Settings.SetData(Places[left], old[0]);
    }

    /// <summary>A new ship flies at once, and the others move on; the last one leaves.</summary>
    public void PostPoneBattleShip(int shipId)
    {
        if (Array.Exists(Places, place => Settings.GetData(place) == shipId))
            return;
        for (var i = Places.Length - 1; i > 0; i--)
            Settings.SetData(Places[i], Settings.GetData(Places[i - 1]));
        Settings.SetData(Places[0], shipId);
    }

    /// <summary>Has the next ship fly when the player does not have the first one: one of the line-up, or else of the hangar.</summary>
    public void CheckShipInBattle()
    {
        if (IsFilled(Places[0]))
            return;
        var next = Array.Find(Places, IsFilled);
        SetBattleShipId(Places[0], next is null ? GetAllShip().Keys.FirstOrDefault(UserDataManager.FirstShip) : Settings.GetData(next));
    }

    /// <summary>Tells the player when there is no ship to fly.</summary>
    public bool IsCanFight()
    {
        var canFight = IsFilled(Places[0]);
        if (!canFight)
            EasyFunction.ShowMessage(FerroxEntry.GetModule<LangModule>().Get("NoMainShip"));
        return canFight;
    }

    /// <summary>A place is empty and there is a ship for it.</summary>
    public bool IsCanSwitchShip() => Places.Count(IsFilled) < Math.Min(Places.Length, GetAllShip().Count);

    public void SetCurSelectShip(int index) => Settings.SetData(LastShipIndex, index);

    public int GetCurSelectShipIndex() => Settings.GetData(LastShipIndex);

    private bool IsFilled(string place) => CheckOwnShip(Settings.GetData(place));
}
