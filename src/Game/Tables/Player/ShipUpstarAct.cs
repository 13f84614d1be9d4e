namespace Proj_pavik;

/// <summary>An activity around raising a ship's stars.</summary>
/// <remarks>Nothing reads ShipIocn.</remarks>
public sealed class ShipUpstarAct : ConfigRow
{
    public int shipID;
    public string ShipIocn = "";
    public int[] MissionIds = [];

    /// <summary>The key of a picture with words.</summary>
    public string Title = "";
}
