namespace Proj_pavik.UI.MainMenu;

/// <summary>A battle was lost. Opened with the rewards (List&lt;UserTempPackage&gt;).</summary>
[StandIn("battle screens")]
public sealed class DefeatUI : BaseUI;
