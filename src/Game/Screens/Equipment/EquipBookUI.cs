namespace Proj_pavik.UI.MainMenu;

/// <summary>All equipment that there is, by suits.</summary>
[StandIn("ship screens")]
public sealed class EquipBookUI : UIOrderBase;
