namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Hides all windows below the loading windows while a scene loads.
/// Otherwise the new scene's windows would appear too early, in front of the loading window's sky.
/// </summary>
internal static class WindowsBelowLoading
{
    public static void SetVisible(bool isShown)
    {
        var windows = FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIWindow));
        windows?.GetComponent<CanvasGroup>()?.Alpha = isShown ? 1 : 0;
    }
}
