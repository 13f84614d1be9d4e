namespace Proj_pavik.UI.MainMenu;

/// <summary>The medal pass.</summary>
[StandIn("events")]
public sealed class PassCheckUI : UIOrderBase
{
    /// <summary>It only hides when it is closed.</summary>
    public void Show() { }
}
