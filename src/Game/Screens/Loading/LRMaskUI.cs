namespace Proj_pavik.UI.MainMenu;

/// <summary>Covers the areas to the left and right of the play field.</summary>
public sealed class LRMaskUI : BaseUI
{
    public LRMaskUI() => UINode = EUINode.UIMessage;
}
