namespace Proj_pavik.UI.MainMenu;

/// <summary>A battle was won. Opened with the rewards (List&lt;UserTempPackage&gt;), the stage (int) and whether it was won without a battle (bool).</summary>
[StandIn("battle screens")]
public sealed class WinUI : BaseUI;
