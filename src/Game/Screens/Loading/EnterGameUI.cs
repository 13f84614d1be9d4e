namespace Proj_pavik.UI.MainMenu;

/// <summary>The first loading window of a run: from the start of the game to the home screen.</summary>
public sealed class EnterGameUI : BaseUI
{
    public EnterGameUI() => UINode = EUINode.UIMessage;

    /// <summary>Until this window closes: it shows open space, in which those that the battle opens meanwhile would be seen before their time.</summary>
    public void HideOtherWindows() => ShowOtherWindows(false);

    /// <summary>Words that stand above the ship until this window closes.</summary>
    public void ShowNotice(string words)
    {
        Get<Text>("NoticeText").Content = words;
        Get("Notice").SetActive(true);
    }

    public override void Dispose()
    {
        ShowOtherWindows(true);
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<LoadingComponent>("Image")?.StartLoad();
    }

    private static void ShowOtherWindows(bool isShown) => Module._GetUINode(nameof(EUINode.UIWindow))?.GetComponent<CanvasGroup>()?.Alpha = isShown ? 1 : 0;
}
