namespace Proj_pavik;

/// <summary>Shows a ship, a boss or one of the crew in large, with engines that flicker and lamps that glow. The drawing is loaded when it is shown, and let go afterwards.</summary>
public sealed class LargeDrawing : Component
{
    /// <summary>Shows a ship or wingman with all that it ever gets.</summary>
    public const int LastForm = 9;

    /// <summary>Closed eyes, which only a <see cref="DrawnFigure"/> has a use for.</summary>
    private const string Lids = "lids";

    private const float FadeSeconds = 0.12f;

    // Several at once would take the frame from everything else, where there are few cores.
    private static LargeDrawing? unpacked;

    private readonly List<DrawingLayer> layers = [];
    private AssetHandle? loaded;

    // What the layers are made of: the same, or what stands there until the next drawing has come.
    private AssetHandle? shown;
    private float visible;
    private bool waits;

    /// <summary>Its folder and name, "Pilots/Oda"; empty shows nothing. Drawings are square, and so should be the rectangle.</summary>
    [field: TemplateField]
    public string Drawing { get; private set; } = "";

    /// <summary>How far a ship or wingman has come, from 1 on.</summary>
    [field: TemplateField]
    public int Form { get; private set; } = LastForm;

    /// <summary>Colours all that is not light; of a black boss only the lamps are seen.</summary>
    [field: TemplateField]
    public Color Color { get; set; } = Color.White;

    /// <summary>How brightly lamps and engines burn, from 0 to 1.</summary>
    [field: TemplateField]
    public float Glow { get; set; } = 1;

    /// <summary>Lengthens the fire of the engines, 1 for a ship that waits.</summary>
    [field: TemplateField]
    public float Thrust { get; set; } = 1;

    /// <summary>Nothing is on its way any more, whatever came of it.</summary>
    public bool IsReady => !waits && !IsUnderWay;

    private bool IsUnderWay => this.IsAlive() && loaded is { IsDone: false };

    /// <summary>Where the layers of a drawing lie.</summary>
    internal static string PathOf(string drawing) => $"Textures/Drawings/{drawing}.spriteatlas";

    /// <param name="drawing">Its folder and name, "Pilots/Oda"; empty shows nothing.</param>
    /// <param name="form">How far a ship or wingman has come, from 1 on.</param>
    public void Show(string drawing, int form = LastForm)
    {
        var isOther = Drawing != drawing;
        (Drawing, Form) = (drawing, form);
        if (isOther && IsRunning)
            Load();
        if (waits || loaded != shown)
            return;
        foreach (var layer in layers)
            layer.ShowForm(form);
    }

    protected override void OnEnabled() => Load();

    protected override void OnDisabled() => Clear();

    protected override void OnFrame()
    {
        if (waits)
            TakeTurn();
        if (layers.Count == 0)
            return;
        visible = Math.Min(visible + Time.UnscaledDelta / FadeSeconds, 1);
        DrawLayers();
    }

    private void Load()
    {
        if (Drawing.Length == 0)
        {
            Clear();
            return;
        }

        if (loaded != shown)
            loaded?.Release();
        (loaded, waits) = (shown, true);
        TakeTurn();
    }

    private void TakeTurn()
    {
        if (unpacked is { IsUnderWay: true })
            return;
        (unpacked, waits) = (this, false);
        loaded = GameContent.Load(PathOf(Drawing), Take);
    }

    private void Clear()
    {
        if (loaded != shown)
            loaded?.Release();
        (loaded, waits) = (null, false);
        GiveTurn();
        ClearShown();
    }

    private void GiveTurn()
    {
        if (unpacked == this && !IsUnderWay)
            unpacked = null;
    }

    private void ClearShown()
    {
        shown?.Release();
        shown = null;
        foreach (var layer in layers)
            layer.Destroy();
        layers.Clear();
    }

    private void Take(AssetHandle answer)
    {
        GiveTurn();
        // It may have come to its end in this very frame.
        if (answer != loaded || !this.IsAlive())
            return;
        // Where something stood already, nothing blinks.
        visible = layers.Count > 0 ? 1 : 0;
        ClearShown();
        shown = answer;
        if (answer.AssetObject is not SpriteAtlas drawing)
            return;
        foreach (var sprite in drawing.Sprites.Where(static sprite => sprite.Name != Lids))
            layers.Add(new DrawingLayer(sprite, Transform, place: layers.Count));
        foreach (var layer in layers)
            layer.ShowForm(Form);
        DrawLayers();
    }

    private void DrawLayers()
    {
        foreach (var layer in layers)
        {
            var color = layer.IsLight ? Color.White.WithAlpha(Glow) : Color;
            layer.Draw(color.WithAlpha(color.A * visible), Time.UnscaledNow, Thrust);
        }
    }
}
