namespace Proj_pavik;

/// <summary>Lets won things fly over the screen as icons: a burst from where they were won, then curves to where they are counted.</summary>
public sealed class ImagePool(Transform fallback) : NewObjectPool<BezierMove>(NewRoot(fallback))
{
    private readonly Dictionary<string, List<BezierMove>> moveDic = [];
    private readonly Dictionary<string, List<Routine>> routineDic = [];

    /// <summary>The layer of the icons, to turn places on the screen into theirs.</summary>
    public RectTransform rect => (RectTransform)transRoot;

    /// <summary>Begins a burst; those of one name can be stopped together.</summary>
    /// <param name="name">The sprite of the icons.</param>
    /// <param name="original">Where in the world they appear.</param>
    /// <param name="targetPos">Where in the world they fly to.</param>
    /// <param name="randomNum">How many there are.</param>
    /// <param name="time">Seconds until the last one appears.</param>
    /// <param name="Move_F">Seconds in which one leaves the burst.</param>
    /// <param name="k">Seconds in which one flies to the target.</param>
    public void StartFly(
        string name, Vector3 original, Vector3 targetPos, int randomNum, float time,
        int offsetX_min, int offsetX_max, int offsetY_min, int offsetY_max, float Move_F, float k)
    {
        var burst = new IconBurst(this, name, original, targetPos, randomNum, time, Move_F, k)
        {
            Spread = new Vector2(Limit(randomNum * 0.25f, offsetX_min, offsetX_max), Limit(randomNum / 10, offsetY_min, offsetY_max)),
        };
        ListOf(routineDic, name).Add(UpdateManager.Instance.StartRoutine(burst.Run()));
    }

    /// <summary>Ends the bursts of that name and takes back its icons that are on their way to the target.</summary>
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
        ListOf(moveDic, name).Add(icon);
    }

    public void RemoveUpdateGo(BezierMove icon)
    {
        if (moveDic.TryGetValue(icon.Name, out var icons))
            icons.Remove(icon);
    }

    /// <summary>Moves the icons, once a frame.</summary>
    public void Update()
    {
        // Those that arrive leave the list.
        foreach (var icons in moveDic.Values)
            for (var i = icons.Count - 1; i >= 0; i--)
                icons[i].UpdateMove(Time.Delta);
    }

    protected override void OnReleaseObject(BezierMove target)
    {
        base.OnReleaseObject(target);
        RemoveUpdateGo(target);
    }

    // Icons are always placed in the world, and never keep an earlier size.
    protected override void PlaceObject(PoolObjectBase target, Vector3 position, Vector3 scale, Transform? parent)
    {
        target.Transform.SetParent(parent.IsAlive() ? parent : transRoot);
        target.Transform.Position = position;
        target.Transform.LocalRotation = Quaternion.Identity;
        target.Transform.LocalScale = scale.X > 0 ? scale : Vector3.One;
    }

    protected override void CustomClearAll()
    {
        // A burst that went on would ask for icons that nobody has loaded any more.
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

    private static List<T> ListOf<T>(Dictionary<string, List<T>> lists, string name)
    {
        if (!lists.TryGetValue(name, out var list))
            lists.Add(name, list = []);
        return list;
    }

    private static float Limit(float value, int least, int most) => value < least ? least : value > most ? most : value;

    // Without an interface the icons live where the other pools do.
    private static Transform NewRoot(Transform fallback)
    {
        var layer = FerroxEntry.GetModule<UIModule>().Canvas?.Transform.Find("UIRoot/UITip") ?? fallback;
        return new SceneObject("ImagePool", layer, hasRect: true).Transform;
    }
}
