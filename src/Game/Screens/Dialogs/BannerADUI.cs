namespace Proj_pavik.UI.MainMenu;

/// <summary>Marks the place where the platform draws the banner advert over the game.</summary>
public sealed class BannerADUI : BaseUI
{
    public BannerADUI() => UINode = EUINode.UIMessage;

    public void ShowOrHide(bool show) => Get("Image").SetActive(show);

    protected override void InitializeComponent()
    {
        Get<Image>("Image").Enabled = false;
        ShowOrHide(false);
    }
}
