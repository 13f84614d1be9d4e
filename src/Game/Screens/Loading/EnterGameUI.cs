namespace Proj_pavik.UI.MainMenu;

/// <summary>The first loading window of a run: from the start of the game to the home screen.</summary>
public sealed class EnterGameUI : BaseUI
{
    public EnterGameUI() => UINode = EUINode.UIMessage;

    /// <summary>Until this window closes.</summary>
    public void HideOtherWindows() => OtherWindows.Show(false);

    /// <summary>Words that stand before the planet until this window closes.</summary>
    public void ShowNotice(string words)
    {
        Get<Text>("NoticeText").Content = words;
        Get("Notice").SetActive(true);
    }

    public override void Dispose()
    {
        OtherWindows.Show(true);
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<LoadingComponent>("Image")?.StartLoad();
    }
}
