namespace Proj_pavik.UI.MainMenu;

/// <summary>The two players of a ranked battle.</summary>
public sealed class PvpMatchInfoUI : UIOrderBase;
