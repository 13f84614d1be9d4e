namespace Proj_pavik.UI.MainMenu;

/// <summary>Explains how the infinity mode is played.</summary>
public sealed class PlayTipUI : BaseUI
{
    public override void Dispose()
    {
        base.Dispose();
        BannerADControl.I.ChechClose(GetType().FullName!);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("CloseBg").AddClick(CloseSelf);
        BannerADControl.I.ChechCanShow(GetType().FullName!);
    }
}
