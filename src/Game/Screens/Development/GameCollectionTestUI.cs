namespace Proj_pavik.UI.MainMenu;

/// <summary>An empty window for trying things out.</summary>
public sealed class GameCollectionTestUI : BaseUI
{
    public Image Image { get; private set; } = null!;

    public Text Text { get; private set; } = null!;

    /// <summary>The pattern of <see cref="UI.MainMenu.GCTestItem"/>.</summary>
    public SceneObject GCTestItem { get; private set; } = null!;

    protected override void InitializeComponent()
    {
        Image = Get<Image>("Image");
        Text = Get<Text>("Text");
        GCTestItem = Get("GCTestItem");
    }
}
