namespace Proj_pavik;

/// <summary>A small ship that flies beside the player's.</summary>
public sealed class Wingman : ConfigRow
{
    /// <summary>Its model's template, below "MiniShip_Player/".</summary>
    public string Prefab = "";
}
