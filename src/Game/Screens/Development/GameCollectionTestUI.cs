namespace Proj_pavik.UI.MainMenu;

/// <summary>An empty window in which developers can try things out.</summary>
public sealed class GameCollectionTestUI : BaseUI
{
    public Image Image { get; private set; } = null!;

    public Text Text { get; private set; } = null!;

    /// <summary>The object from which each <see cref="UI.MainMenu.GCTestItem"/> is copied.</summary>
    public SceneObject GCTestItem { get; private set; } = null!;

    protected override void InitializeComponent()
    {
        Image = Get<Image>("Image");
        Text = Get<Text>("Text");
        GCTestItem = Get("GCTestItem");
    }
}
