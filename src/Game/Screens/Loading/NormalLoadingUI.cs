namespace Proj_pavik.UI.MainMenu;

/// <summary>Covers the change from one scene to another.</summary>
public sealed class NormalLoadingUI : BaseUI
{
    public NormalLoadingUI() => UINode = EUINode.UIMessage;

    public override void Dispose()
    {
        base.Dispose();
        BannerADControl.I.ChechClose(GetType().FullName!);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<LoadingComponent>("Panel")?.StartLoad();
        BannerADControl.I.ChechCanShow(GetType().FullName!);
    }
}
