namespace Proj_pavik;

/// <summary>
/// Puts the layers of a large drawing onto the skeleton of the same object, each on the slot with its name.
/// The drawing is loaded only while the figure is shown.
/// </summary>
public sealed class DrawnFigure : Component
{
    private const float FadeSeconds = 0.12f;

    private AssetHandle? requestedAtlas;
    private bool isDrawingApplied;

    /// <summary>The folder and name of the drawing, such as "Pilots/Oda".</summary>
    [field: TemplateField]
    public string DrawingPath { get; private set; } = "";

    private Skeleton Figure => GetComponent<Skeleton>()!;

    protected override void OnEnabled()
    {
        Figure.Color = Color.White.WithAlpha(0);
        if (DrawingPath.Length > 0)
            requestedAtlas = GameContent.Load(LargeDrawing.GetAtlasPath(DrawingPath), ApplyDrawing);
    }

    protected override void OnDisabled()
    {
        requestedAtlas?.Release();
        requestedAtlas = null;
        isDrawingApplied = false;
    }

    protected override void OnFrame()
    {
        if (isDrawingApplied && Figure.Color.A < 1)
            Figure.Color = Color.White.WithAlpha(Math.Min(Figure.Color.A + Time.UnscaledDelta / FadeSeconds, 1));
    }

    private void ApplyDrawing(AssetHandle answer)
    {
        // This component may have been destroyed in this frame.
        if (answer != requestedAtlas || !this.IsAlive() || answer.AssetObject is not SpriteAtlas drawing)
            return;
        Figure.ApplySkin(new SkeletonSkin { Slots = [.. drawing.Sprites.Select(static layer => new SkinSlot { Name = layer.Name, Sprites = [layer] })] });
        isDrawingApplied = true;
    }
}
