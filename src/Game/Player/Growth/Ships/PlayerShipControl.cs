namespace Proj_pavik;

/// <summary>The player's ships: which there are, how they grow and which fly.</summary>
public sealed class PlayerShipControl : RichControlBase<PlayerShipControl>
{
    public OrderedDictionary<int, UserShipData> GetAllShip() => UserDataManager.Instance.RunTimeData.UserShipDic;

    public UserShipData? GetShipData(int shipId) => GetAllShip().GetValueOrDefault(shipId);

    /// <summary>A ship that the player has already comes as parts of it.</summary>
    public void UnlockShip(int shipId, int star, int level) { }
}
