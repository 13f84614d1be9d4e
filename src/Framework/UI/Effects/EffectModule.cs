namespace Ferrox;

/// <summary>Shows effects by their numbers in the effect table.</summary>
public sealed class EffectModule : FerroxModule
{
    private const int UnchangedSortingOrder = -9999;
    private const int NoSortingOrder = -1;
    private const int NoLayer = -1;
    private const int LineSortingOrder = 100;

    private readonly Dictionary<int, BaseEffect> effects = [];
    private ConfigTable<int, EffectData> effectData = CreateTable();
    private SceneObject? worldRoot;
    private SceneObject? uiRoot;
    private SceneObject? lineRoot;

    public override int Priority => ModulePriority.EffectModule;

    public override void Init(object[] args)
    {
        effectData = CreateTable();
        FinishInit();
    }

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown()
    {
        CloseAll();
        effectData.ClearWithoutReload();
        foreach (var root in (SceneObject?[])[worldRoot, uiRoot, lineRoot])
            GlobalEngineAPI.Destroy(root);
        IsInitialized = false;
    }

    /// <summary>Reads the effect table. The first effect does this automatically.</summary>
    public void ReadEffectData() => effectData.Load();

    /// <summary>Uses these effects in place of those of the configuration.</summary>
    public void SetEffectData(Dictionary<int, EffectData?> table) => effectData.ReplaceRows(table);

    public EffectData? GetEffectDataById(int id)
    {
        if (effectData.TryGet(id, out var data) && data is not null)
            return data;
        CLog.Error($"未找到ID[{id}]为的特效");
        return null;
    }

    /// <summary>Loads and plays an effect. Returns null for an unknown number, or for a line effect without a parent.</summary>
    /// <param name="position">The position relative to the parent.</param>
    /// <param name="rotation">The rotation around x, y and z, in degrees.</param>
    /// <param name="target">The position in the world to which an effect flies, or at which a line ends.</param>
    /// <param name="flyTime">How long an effect flies, in scaled seconds.</param>
    /// <param name="parent">The parent of the effect; null means the usual parent for its kind. A line effect begins at the parent's present position.</param>
    /// <param name="sortingLayerId">The sorting layer; -1 means the topmost one.</param>
    /// <param name="order">The sorting order: -1 for directly above the canvas around the effect, -9999 to keep the sorting of the template.</param>
    public T? CreateEffect<T>(
        int id, Vector3 position, Vector3 rotation, Vector3 target, float flyTime, Transform? parent, int sortingLayerId, int order) where T : BaseEffect
    {
        if (GetEffectDataById(id) is not { } data
            || InstantiateEffect(data, position, rotation, target, flyTime, parent, order != UnchangedSortingOrder) is not { } effect)
            return null;
        if (order is not (UnchangedSortingOrder or NoSortingOrder))
            effect.SetOrder(sortingLayerId == NoLayer ? SortingLayers.Top : SortingLayers.GetName(sortingLayerId), order);
        effect.Start();
        return (T)effect;
    }

    public T? CreateEffect<T>(int id, Transform? parent, int sortingLayerId) where T : BaseEffect
        => CreateEffect<T>(id, Vector3.Zero, Vector3.Zero, Vector3.Zero, 0, parent, sortingLayerId, NoSortingOrder);

    /// <summary>As <see cref="CreateEffect{T}(int, Transform, int)"/>, but returns the number of the running effect, or 0 if there is no such effect.</summary>
    public int Show(int id, Transform? parent) => Show(id, Vector3.Zero, parent, NoLayer, NoSortingOrder);

    public int Show(int id, Vector3 position, Transform? parent, int sortingLayerId, int order)
        => Show(id, position, Vector3.Zero, parent, sortingLayerId, order);

    public int Show(int id, Vector3 position, Vector3 rotation, Transform? parent, int sortingLayerId, int order)
        => Show(id, position, rotation, Vector3.Zero, 0, parent, sortingLayerId, order);

    public int Show(int id, Vector3 position, Vector3 rotation, Vector3 target, float flyTime, Transform? parent, int sortingLayerId, int order)
    {
        if (CreateEffect<BaseEffect>(id, position, rotation, target, flyTime, parent, sortingLayerId, order) is not { } effect)
            return 0;
        effects.Add(effect.UID, effect);
        effect.onComplete = ended => effects.Remove(ended.UID);
        return effect.UID;
    }

    public void Close(int uid)
    {
        if (effects.Remove(uid, out var effect))
            effect.Dispose();
    }

    public void CloseAll()
    {
        foreach (var effect in effects.Values)
            effect.Dispose();
        effects.Clear();
    }

    /// <summary>Finds an effect by the number that <see cref="Show(int, Transform)"/> has returned; null if it has ended.</summary>
    public BaseEffect? Get(int uid) => effects.GetValueOrDefault(uid);

    /// <summary>The duration of an effect in seconds; 0 if it has ended.</summary>
    public double GetEffectDuration(int uid) => Get(uid)?.Config.duration ?? 0;

    /// <summary>Converts a position in the world to the plane on which line effects are drawn.</summary>
    public Vector2 WorldToRectLocalPoint(Vector3 worldPosition)
    {
        if (FerroxEntry.GetModule<UIModule>().UICamera is not { } camera)
            return Vector2.Zero;
        var seen = camera.WorldToScreen(worldPosition);
        return GetLineRoot().RectTransform.TryGetLocalPoint(new Vector2(seen.X, seen.Y), camera, out var point) ? point : Vector2.Zero;
    }

    private static ConfigTable<int, EffectData> CreateTable() => new(LogTAG.Effect, "EffectConfig", "EffectConfig", "设置特效数据");

    private BaseEffect? InstantiateEffect(
        EffectData data, Vector3 position, Vector3 rotation, Vector3 target, float flyTime, Transform? parent, bool autoSorting)
        => data.type switch
        {
            EffectType.UI => new UIEffect(data, position, rotation, parent ?? GetUIRoot().Transform, autoSorting),
            EffectType.Fly => new FlyEffect(data, position, rotation, parent ?? GetUIRoot().Transform, autoSorting)
            {
                targetPosition = target, flyTime = flyTime,
            },
            EffectType.Line when parent is null => null,
            EffectType.Line => new LineEffect(data, position, rotation, GetLineRoot().Transform, autoSorting)
            {
                startPosition = parent.Position, targetPosition = target,
            },
            _ => new BaseEffect(data, position, rotation, parent ?? GetWorldRoot().Transform, autoSorting),
        };

    private SceneObject GetUIRoot()
    {
        if (!uiRoot.IsAlive())
            uiRoot = Utils.NewEngineObject(FerroxEntry.GetModule<UIModule>().canvas, "_UIEffectRoot");
        return uiRoot;
    }

    private SceneObject GetLineRoot()
    {
        if (lineRoot.IsAlive())
            return lineRoot;
        var parent = FerroxEntry.GetModule<UIModule>().UIRoot;
        lineRoot = new SceneObject("_LineEffectRoot", parent, hasRect: true) { Layer = parent?.SceneObject.Layer ?? 0 };
        var canvas = lineRoot.AddComponent<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingOrder = LineSortingOrder;
        canvas.SortingLayer = SortingLayers.Top;
        return lineRoot;
    }

    private SceneObject GetWorldRoot()
    {
        if (worldRoot.IsAlive())
            return worldRoot;
        worldRoot = new SceneObject("__WorldEffectRoot");
        Runtime.Current.Scenes.KeepAlive(worldRoot);
        return worldRoot;
    }
}
