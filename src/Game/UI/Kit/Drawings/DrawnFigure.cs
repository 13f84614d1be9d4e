namespace Proj_pavik;

/// <summary>Dresses the skeleton beside it in a large drawing: each layer goes to the slot of its name. The drawing is loaded while the figure is shown.</summary>
public sealed class DrawnFigure : Component
{
    private const float FadeSeconds = 0.12f;

    private AssetHandle? loaded;
    private bool isDressed;

    /// <summary>Its folder and name, "Pilots/Oda".</summary>
    [field: TemplateField]
    public string Drawing { get; private set; } = "";

    private Skeleton Figure => GetComponent<Skeleton>()!;

    protected override void OnEnabled()
    {
        Figure.Color = Color.White.WithAlpha(0);
        if (Drawing.Length > 0)
            loaded = GameContent.Load(LargeDrawing.PathOf(Drawing), Dress);
    }

    protected override void OnDisabled()
    {
        loaded?.Release();
        (loaded, isDressed) = (null, false);
    }

    protected override void OnFrame()
    {
        if (isDressed && Figure.Color.A < 1)
            Figure.Color = Color.White.WithAlpha(Math.Min(Figure.Color.A + Time.UnscaledDelta / FadeSeconds, 1));
    }

    private void Dress(AssetHandle answer)
    {
        // It may have come to its end in this very frame.
        if (answer != loaded || !this.IsAlive() || answer.AssetObject is not SpriteAtlas drawing)
            return;
        Figure.Wear(new SkeletonSkin { Slots = [.. drawing.Sprites.Select(static layer => new SkinSlot { Name = layer.Name, Sprites = [layer] })] });
        isDressed = true;
    }
}
