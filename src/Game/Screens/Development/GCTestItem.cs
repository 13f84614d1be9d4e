namespace Proj_pavik.UI.MainMenu;

/// <summary>An empty cell of <see cref="GameCollectionTestUI"/>.</summary>
public sealed class GCTestItem : BaseItem
{
    public Image Image { get; private set; } = null!;

    protected override void InitializeComponent() => Image = Get<Image>("Image");
}
