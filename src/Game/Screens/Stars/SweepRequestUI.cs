namespace Proj_pavik.UI.MainMenu;

/// <summary>What the stars of a mission ask for. Opened with its id.</summary>
[StandIn("star rewards")]
public sealed class SweepRequestUI : UIOrderBase;
