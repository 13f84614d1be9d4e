namespace Proj_pavik.UI.MainMenu;

/// <summary>All windows below those that load: these show open space, in which what the next scene opens meanwhile would be seen before its time.</summary>
internal static class OtherWindows
{
    public static void Show(bool isShown) => FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIWindow))?.GetComponent<CanvasGroup>()?.Alpha = isShown ? 1 : 0;
}
