namespace Proj_pavik;

/// <summary>The goals for one ship in the event about improving ships.</summary>
/// <remarks>Nothing reads ShipIocn.</remarks>
public sealed class ShipUpstarAct : ConfigRow
{
    public int shipID;
    public string ShipIocn = "";
    public int[] MissionIds = [];

    /// <summary>The key of a picture with words in it; there is such a picture for each language.</summary>
    public string Title = "";
}
