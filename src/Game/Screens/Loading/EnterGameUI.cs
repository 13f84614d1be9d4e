namespace Proj_pavik.UI.MainMenu;

/// <summary>The loading window that is shown from the start of the game until the home screen appears.</summary>
public sealed class EnterGameUI : BaseUI
{
    public EnterGameUI() => UINode = EUINode.UIMessage;

    /// <summary>Hides the windows below this one until it closes.</summary>
    public void HideOtherWindows() => WindowsBelowLoading.SetVisible(false);

    /// <summary>Shows a text in front of the planet until this window closes.</summary>
    public void ShowNotice(string words)
    {
        Get<Text>("NoticeText").Content = words;
        Get("Notice").SetActive(true);
    }

    public override void Dispose()
    {
        WindowsBelowLoading.SetVisible(true);
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<LoadingComponent>("Image")?.StartLoad();
    }
}
