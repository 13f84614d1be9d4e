namespace Ferrox;

/// <summary>A visual effect. It loads its template, plays, and ends by itself or when it is disposed.</summary>
public class BaseEffect
{
    private const int NoSortingOrder = -1;

    private static int lastUID;

    private readonly Transform parent;
    private readonly bool autoSorting;
    private readonly Vector3 rotation;
    private Vector3 position;
    private Vector3? worldPosition;
    private string sortingLayerName = SortingLayers.Default;
    private int sortingOrder = NoSortingOrder;
    private bool isDisposed;

    /// <param name="rotation">The rotation around x, y and z, in degrees.</param>
    /// <param name="autoSorting">Whether to draw the effect directly above the canvas to which it belongs. Setting a sorting order replaces this.</param>
    internal BaseEffect(EffectData config, Vector3 position, Vector3 rotation, Transform parent, bool autoSorting)
    {
        UID = ++lastUID;
        Config = config;
        this.position = position;
        this.rotation = rotation;
        this.parent = parent;
        this.autoSorting = autoSorting;
    }

    /// <summary>Called when the effect ends by itself.</summary>
    public Action<BaseEffect>? onComplete { get; set; }

    public int UID { get; }

    public EffectData Config { get; }

    /// <summary>The effect's object; null until the template is loaded, and after the effect's end.</summary>
    public SceneObject? gameObject { get; private set; }

    private protected bool IsActive { get; private set; } = true;

    private string TemplateFolder => Config.type switch
    {
        EffectType.UI => "UI/",
        EffectType.Fly => "Fly/",
        EffectType.Line => "Line/",
        EffectType.World => "Scene/",
        _ => "",
    };

    /// <summary>Ends the effect at any time, also while it loads.</summary>
    public void Dispose()
    {
        isDisposed = true;
        GlobalEngineAPI.Destroy(gameObject);
        gameObject = null;
    }

    public void Stop() => Dispose();

    public void SetActive(bool active)
    {
        IsActive = active;
        if (gameObject.IsAlive())
            gameObject.SetActive(active);
    }

    /// <summary>Sets the position relative to the effect's parent.</summary>
    public void SetPosition(Vector3 newPosition)
    {
        position = newPosition;
        if (gameObject.IsAlive())
            gameObject.Transform.LocalPosition = newPosition;
    }

    public void SetWorldPosition(Vector3 newPosition)
    {
        worldPosition = newPosition;
        if (gameObject.IsAlive())
            gameObject.Transform.Position = newPosition;
    }

    /// <summary>Sets the sorting order. All renderers of the effect get exactly this order. Its canvases keep the differences between their orders.</summary>
    public void SetOrder(string layerName, int order)
    {
        sortingLayerName = layerName;
        sortingOrder = order;
        if (!gameObject.IsAlive())
            return;
        foreach (var sorted in gameObject.GetComponentsInChildren<SortedComponent>())
        {
            sorted.SortingLayer = layerName;
            sorted.SortingOrder = sorted is Canvas ? sorted.SortingOrder + order : order;
        }
    }

    /// <summary>Loads the effect and plays it. If there is no template, nothing happens until the effect is disposed.</summary>
    /// <remarks>The templates stay loaded until the scene changes, because effects are often played again.</remarks>
    internal void Start() => GameContent.LoadTemplate($"Effect/{TemplateFolder}{Config.res}", loaded =>
    {
        // The effect may have been disposed, or its parent destroyed, while the template was loading.
        if (isDisposed || !parent.IsAlive())
        {
            End();
        }
        else if (loaded.InstantiateSync() is { } instance)
        {
            Place(instance);
            Play(instance);
        }
    });

    /// <summary>Plays the effect for the duration in its table row.</summary>
    private protected virtual void Play(SceneObject instance)
    {
        instance.SetActive(IsActive);
        if (Config.duration > 0)
            Tween.CallAfter((float)Config.duration, EndUnlessDisposed);
    }

    private protected void End()
    {
        Dispose();
        onComplete?.Invoke(this);
    }

    private void EndUnlessDisposed()
    {
        if (!isDisposed)
            End();
    }

    private void Place(SceneObject instance)
    {
        gameObject = instance;
        instance.Transform.SetParent(parent, keepWorld: false);
        instance.Transform.LocalPosition = position;
        instance.Transform.LocalEulerAngles = rotation;
        if (worldPosition is { } place)
            instance.Transform.Position = place;
        if (!autoSorting)
            return;
        if (sortingOrder == NoSortingOrder && instance.GetComponentInParent<Canvas>()?.SortingCanvas is { } canvas)
            SetOrder(canvas.SortingLayer, canvas.SortingOrder + 1);
        else
            SetOrder(sortingLayerName, sortingOrder);
    }
}
