namespace Proj_pavik;

/// <summary>A ship that the player has.</summary>
public sealed class UserShipData
{
    public int ShipID;
    public int Star;
    public int Level;

    public UserShipData() { }

    public UserShipData(int shipId, int star, int level) => (ShipID, Star, Level) = (shipId, star, level);
}
