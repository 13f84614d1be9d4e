namespace Proj_pavik.UI.MainMenu;

/// <summary>Asks the player something. Opened with the text's key, the left button's key and action, the right button's key, false, and its action.</summary>
/// <remarks>With fewer than four arguments there is one button: the text's key, the button's key and its action.</remarks>
[StandIn("battle screens")]
public sealed class UniversalTipUI : UIOrderBase;
