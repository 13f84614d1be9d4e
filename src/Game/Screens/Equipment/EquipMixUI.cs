namespace Proj_pavik.UI.MainMenu;

/// <summary>Merges a piece of the bag into the one that is worn. Opened with both, the worn one first.</summary>
[StandIn("ship screens")]
public sealed class EquipMixUI : UIOrderBase;
