namespace Proj_pavik.UI.MainMenu;

/// <summary>The privileges.</summary>
[StandIn("shop")]
public sealed class VIPUI : UIOrderBase;
