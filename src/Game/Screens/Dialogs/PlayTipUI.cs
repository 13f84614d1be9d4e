namespace Proj_pavik.UI.MainMenu;

/// <summary>Explains how the infinity mode is played.</summary>
public sealed class PlayTipUI : BaseUI
{
    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("CloseBg").AddClick(CloseSelf);
        BannerADControl.I.TryShowDuringWindow(this);
    }
}
