namespace Proj_pavik.UI.MainMenu;

/// <summary>Covers the screen while the game waits for the server.</summary>
public sealed class NetLoadingUI : BaseUI
{
    public NetLoadingUI() => UINode = EUINode.UIMessage;
}
