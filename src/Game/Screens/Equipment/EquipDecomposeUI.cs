namespace Proj_pavik.UI.MainMenu;

/// <summary>Takes equipment apart.</summary>
[StandIn("ship screens")]
public sealed class EquipDecomposeUI : UIOrderBase;
