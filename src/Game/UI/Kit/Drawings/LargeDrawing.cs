namespace Proj_pavik;

/// <summary>
/// Shows a large picture of a ship, boss or pilot, with flickering engines and glowing lamps.
/// It is loaded when it is shown and released afterwards.
/// </summary>
public sealed class LargeDrawing : Component
{
    /// <summary>The form with all parts that a ship or wingman can get.</summary>
    public const int MaxAppearanceNumber = 9;

    /// <summary>The name of the layer with closed eyes, which only <see cref="DrawnFigure"/> uses.</summary>
    private const string ClosedEyesLayer = "lids";

    private const float FadeSeconds = 0.12f;

    // The drawing that is being unpacked. Only one is unpacked at a time, because several at once would slow down the game on machines with few cores.
    private static LargeDrawing? currentlyLoading;

    private readonly List<DrawingLayer> layers = [];
    private AssetHandle? requestedAtlas;

    // The drawing that the layers show. While a new drawing is being loaded, this is still the previous one.
    private AssetHandle? displayedAtlas;
    private float opacity;
    private bool isWaitingToLoad;

    /// <summary>The folder and name of the drawing, such as "Pilots/Oda"; empty for none. Drawings are square, so this object should be square, too.</summary>
    [field: TemplateField]
    public string DrawingPath { get; private set; } = "";

    /// <summary>The form of a ship or wingman, from 1 on; higher forms have more parts.</summary>
    [field: TemplateField]
    public int AppearanceNumber { get; private set; } = MaxAppearanceNumber;

    /// <summary>The colour of all layers except lights. With black, only the lamps of a boss are visible.</summary>
    [field: TemplateField]
    public Color Color { get; set; } = Color.White;

    /// <summary>How brightly lamps and engines burn, from 0 to 1.</summary>
    [field: TemplateField]
    public float Glow { get; set; } = 1;

    /// <summary>The factor for the length of the engines' fire; 1 for a ship that isn't moving.</summary>
    [field: TemplateField]
    public float Thrust { get; set; } = 1;

    /// <summary>Whether no drawing is being loaded any more, even if loading has failed.</summary>
    public bool IsReady => !isWaitingToLoad && !IsLoading;

    private bool IsLoading => this.IsAlive() && requestedAtlas is { IsDone: false };

    /// <summary>Returns the path of the file that contains the layers of a drawing.</summary>
    internal static string GetAtlasPath(string drawing) => $"Textures/Drawings/{drawing}.spriteatlas";

    /// <param name="drawing">The folder and name of the drawing, such as "Pilots/Oda"; if it is empty, nothing is shown.</param>
    /// <param name="form">The form of a ship or wingman, from 1 on.</param>
    public void Show(string drawing, int form = MaxAppearanceNumber)
    {
        var isOther = DrawingPath != drawing;
        DrawingPath = drawing;
        AppearanceNumber = form;
        if (isOther && IsRunning)
            Load();
        if (isWaitingToLoad || requestedAtlas != displayedAtlas)
            return;
        foreach (var layer in layers)
            layer.UpdateVisibility(form);
    }

    protected override void OnEnabled() => Load();

    protected override void OnDisabled() => Clear();

    protected override void OnFrame()
    {
        if (isWaitingToLoad)
            StartLoadingIfFree();
        if (layers.Count == 0)
            return;
        opacity = Math.Min(opacity + Time.UnscaledDelta / FadeSeconds, 1);
        AnimateLayers();
    }

    private void Load()
    {
        if (DrawingPath.Length == 0)
        {
            Clear();
            return;
        }

        if (requestedAtlas != displayedAtlas)
            requestedAtlas?.Release();
        requestedAtlas = displayedAtlas;
        isWaitingToLoad = true;
        StartLoadingIfFree();
    }

    private void StartLoadingIfFree()
    {
        if (currentlyLoading is { IsLoading: true })
            return;
        currentlyLoading = this;
        isWaitingToLoad = false;
        requestedAtlas = GameContent.Load(GetAtlasPath(DrawingPath), OnAtlasLoaded);
    }

    private void Clear()
    {
        if (requestedAtlas != displayedAtlas)
            requestedAtlas?.Release();
        requestedAtlas = null;
        isWaitingToLoad = false;
        ReleaseLoadingTurn();
        ClearLayers();
    }

    private void ReleaseLoadingTurn()
    {
        if (currentlyLoading == this && !IsLoading)
            currentlyLoading = null;
    }

    private void ClearLayers()
    {
        displayedAtlas?.Release();
        displayedAtlas = null;
        foreach (var layer in layers)
            layer.Destroy();
        layers.Clear();
    }

    private void OnAtlasLoaded(AssetHandle answer)
    {
        ReleaseLoadingTurn();
        // This component may have been destroyed in this frame.
        if (answer != requestedAtlas || !this.IsAlive())
            return;
        // Fades in only if nothing was shown before.
        opacity = layers.Count > 0 ? 1 : 0;
        ClearLayers();
        displayedAtlas = answer;
        if (answer.AssetObject is not SpriteAtlas drawing)
            return;
        foreach (var sprite in drawing.Sprites.Where(static sprite => sprite.Name != ClosedEyesLayer))
            layers.Add(new DrawingLayer(sprite, Transform, place: layers.Count));
        foreach (var layer in layers)
            layer.UpdateVisibility(AppearanceNumber);
        AnimateLayers();
    }

    private void AnimateLayers()
    {
        foreach (var layer in layers)
        {
            var color = layer.IsLight ? Color.White.WithAlpha(Glow) : Color;
            layer.Animate(color.WithAlpha(color.A * opacity), Time.UnscaledSeconds, Thrust);
        }
    }
}
