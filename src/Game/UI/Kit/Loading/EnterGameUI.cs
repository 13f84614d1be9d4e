namespace Proj_pavik.UI.MainMenu;

/// <summary>The first loading window of a run: from the start of the game to the home screen.</summary>
public sealed class EnterGameUI : BaseUI
{
    public EnterGameUI() => UINode = EUINode.UIMessage;

    protected override void Awake()
    {
        base.Awake();
        Get<LoadingComponent>("Image")?.StartLoad();
    }
}
