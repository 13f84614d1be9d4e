namespace Proj_pavik.UI.MainMenu;

/// <summary>A market of smugglers.</summary>
[StandIn("smuggling")]
public sealed class SmuggleEventUI : IEventBase_New
{
    /// <summary>Shows what the player holds now, at the prices of before.</summary>
    public void RefreshEvent() { }
}
