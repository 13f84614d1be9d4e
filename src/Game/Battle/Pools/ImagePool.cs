namespace Proj_pavik;

/// <summary>Lets rewards fly over the screen as icons: they scatter where the player has won them, and fly to where they are counted.</summary>
public sealed class ImagePool(Transform fallback) : NewObjectPool<BezierMove>(CreateRoot(fallback))
{
    private readonly Dictionary<string, List<BezierMove>> moveDic = [];
    private readonly Dictionary<string, List<Routine>> routineDic = [];

    /// <summary>The layer on which the icons fly, for converting positions on the screen.</summary>
    public RectTransform rect => (RectTransform)transRoot;

    /// <summary>Begins a burst of icons. <see cref="StopFly"/> ends all bursts of the same name.</summary>
    /// <param name="name">The sprite of the icons.</param>
    /// <param name="original">Where in the world the icons appear.</param>
    /// <param name="targetPos">Where in the world the icons fly to.</param>
    /// <param name="randomNum">How many icons appear.</param>
    /// <param name="time">How many seconds pass until the last icon appears.</param>
    /// <param name="Move_F">How many seconds an icon needs to scatter.</param>
    /// <param name="k">How many seconds an icon needs to fly to the target.</param>
    public void StartFly(
        string name, Vector3 original, Vector3 targetPos, int randomNum, float time,
        int offsetX_min, int offsetX_max, int offsetY_min, int offsetY_max, float Move_F, float k)
    {
        var burst = new IconBurst(this, name, original, targetPos, randomNum, time, Move_F, k)
        {
            Spread = new Vector2(Clamp(randomNum * 0.25f, offsetX_min, offsetX_max), Clamp(randomNum / 10, offsetY_min, offsetY_max)),
        };
        GetOrAddList(routineDic, name).Add(UpdateManager.Instance.StartRoutine(burst.Run()));
    }

    /// <summary>Ends all bursts of that name, and removes their icons that are on their way to the target.</summary>
    public void StopFly(string name)
    {
        if (!routineDic.Remove(name, out var routines))
            return;
        foreach (var routine in routines)
            routine.Stop();
        if (!moveDic.TryGetValue(name, out var icons))
            return;
        for (var i = icons.Count - 1; i >= 0; i--)
            Release(icons[i]);
        moveDic.Remove(name);
    }

    /// <summary>Sends an icon along its curve.</summary>
    public void SetMoveInfo(string name, BezierMove icon, Vector3 start, Vector3 control, Vector3 end, float delay, float duration)
    {
        icon.SetMoveInfo(icon.SceneObject, start, control, end, delay, duration);
        GetOrAddList(moveDic, name).Add(icon);
    }

    public void RemoveUpdateGo(BezierMove icon)
    {
        if (moveDic.TryGetValue(icon.Name, out var icons))
            icons.Remove(icon);
    }

    /// <summary>Moves the icons, once a frame.</summary>
    public void Update()
    {
        // Backwards, because an icon that arrives removes itself from the list.
        foreach (var icons in moveDic.Values)
            for (var i = icons.Count - 1; i >= 0; i--)
                icons[i].UpdateMove(Time.Delta);
    }

    protected override void OnReleaseObject(BezierMove target)
    {
        base.OnReleaseObject(target);
        RemoveUpdateGo(target);
    }

    // Unlike other pools, this pool takes the position as one in the world and not in the parent, and always sets the size of the icon.
    protected override void PlaceObject(PoolObjectBase target, Vector3 position, Vector3 scale, Transform? parent)
    {
        target.Transform.SetParent(parent.IsAlive() ? parent : transRoot);
        target.Transform.Position = position;
        target.Transform.LocalRotation = Quaternion.Identity;
        target.Transform.LocalScale = scale.X > 0 ? scale : Vector3.One;
    }

    protected override void CustomClearAll()
    {
        // All bursts must stop, because they would go on to take icons whose template is no longer loaded.
        foreach (var routines in routineDic.Values)
            routines.ForEach(static routine => routine.Stop());
        routineDic.Clear();
        foreach (var icons in moveDic.Values)
        {
            foreach (var icon in icons)
                icon.DestroyObject();
            icons.Clear();
        }
    }

    private static List<T> GetOrAddList<T>(Dictionary<string, List<T>> lists, string name)
    {
        if (lists.TryGetValue(name, out var list))
            return list;
        list = [];
        lists.Add(name, list);
        return list;
    }

    private static float Clamp(float value, int least, int most)
    {
        if (value < least)
            return least;
        return value > most ? most : value;
    }

    // If there is no canvas, the icons become children of the object that all pools share.
    private static Transform CreateRoot(Transform fallback)
    {
        var layer = FerroxEntry.GetModule<UIModule>().Canvas?.Transform.Find("UIRoot/UITip") ?? fallback;
        return new SceneObject("ImagePool", layer, hasRect: true).Transform;
    }
}
