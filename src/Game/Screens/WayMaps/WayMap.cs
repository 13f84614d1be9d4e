using System.Collections;

namespace Proj_pavik;

/// <summary>A way of markers that leads into the distance, from the last ones behind the player to those far ahead. An event says when it is seen.</summary>
public abstract class WayMap<TMarker> : Component where TMarker : Component, IWayMarker
{
    private const string LineTemplate = "Item/line";
    private const int Behind = 2;

    // The camera stops this many markers before the last one.
    private const int InView = 2;
    private const float LineWidth = 0.15f;
    private const float LineLength = 10;
    private const int SlowReveals = 5;

    public MapCamera mapCamera = null!;
    public Transform mapHolder = null!;

    private readonly List<LineEffect> revealLines = [];
    private readonly List<TMarker> revealItems = [];
    private MapPlaces places = null!;
    private TMarker?[] mapItems = [];
    private bool isShown;

    /// <summary>Where the player has come to.</summary>
    protected int Current { get; set; }

    protected abstract string SwitchEvent { get; }

    protected abstract string MarkerTemplate { get; }

    /// <summary>How many markers are seen after the current one.</summary>
    protected abstract int Ahead { get; }

    /// <summary>Seconds until the way begins to grow.</summary>
    protected abstract float RevealDelay { get; }

    /// <summary>Seconds from one step to the next.</summary>
    protected abstract float RevealInterval { get; }

    private int LastPlace => places.LastLevel;

    /// <summary>All ids with their places by x, y and z.</summary>
    protected abstract IEnumerable<(int Id, float[] Place)> ReadPlaces();

    /// <summary>Whether there is such a level or voyage; behind the last one the player has come to the end.</summary>
    protected abstract bool IsKnown(int id);

    /// <summary>Reads the event that shows or hides the map.</summary>
    /// <returns>Whether it is seen, and from where on.</returns>
    protected abstract (bool IsShown, int Current) ReadSwitch(object?[]? args);

    protected override void OnCreated()
    {
        places = new MapPlaces([.. ReadPlaces()]);
        mapItems = new TMarker?[places.Count];
        MsgDispatcher.AddEventListener(SwitchEvent, OnSwitch);
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        SceneObject.SetActive(false);
    }

    protected override void OnEnabled()
    {
        if (!isShown)
            return;
        places.Begin();
        BuildMapItems();
        ComputeCameraBounds();
        PlaceCameraAtLevel();
        OnPlaced();
        StartRoutine(Reveal());
    }

    protected override void OnDisabled() => ClearMap();

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(SwitchEvent, OnSwitch);

    /// <summary>The markers and the camera stand in their places.</summary>
    protected virtual void OnPlaced() { }

    protected TMarker? FindMarker(int id)
        => MapPlaces.SlotOf(id) is >= 0 and var slot && slot < mapItems.Length ? mapItems[slot] : null;

    private void OnSwitch(object?[]? args)
    {
        (isShown, Current) = ReadSwitch(args);
        SceneObject.SetActive(isShown);
    }

    private void ClearMap()
    {
        for (var child = mapHolder.FirstChild; child is not null; child = child.NextSibling)
            child.SceneObject.Destroy();
        Array.Clear(mapItems);
        revealLines.Clear();
        revealItems.Clear();
    }

    private void BuildMapItems()
    {
        for (var id = Current - Behind; id <= Current + Ahead; id++)
            if (places.Contains(id))
                AddMarker(id, MapPlaces.SlotOf(id), isNew: id >= Current);
    }

    private void AddMarker(int id, int slot, bool isNew)
    {
        if (places.Find(slot) is not { } place || AssetLoader.Instance.LoadFormDic(MarkerTemplate, place, mapHolder)?.GetComponent<TMarker>() is not { } marker)
            return;
        mapItems[slot] = marker;
        marker.Show(id, Current, mapCamera.Camera);
        marker.SetActive(!isNew);
        if (isNew)
            revealItems.Add(marker);
        if (slot > 0 && mapItems[slot - 1] is { } previous)
            DrawMapLine(previous.Transform.LocalPosition, marker.Transform.LocalPosition, id <= Current, isNew);
    }

    private void DrawMapLine(Vector3 start, Vector3 end, bool isLit, bool isNew)
    {
        if (AssetLoader.Instance.LoadFormDic(LineTemplate, (start + end) / 2, mapHolder)?.GetComponent<LineEffect>() is not { } line)
            return;
        var back = start - end;
        line.Transform.LocalEulerAngles = new Vector3(0, MathF.Atan2(back.X, back.Z) * 180 / MathF.PI, 0);
        line.Transform.LocalScale = new Vector3(LineWidth, 1, back.Length() / LineLength);
        line.SetLit(isLit);
        line.SetActive(!isNew);
        if (isNew)
            revealLines.Add(line);
    }

    private void ComputeCameraBounds()
    {
        var isOnWay = IsKnown(Current);
        var near = isOnWay ? Current : Current - 1;
        var far = isOnWay ? Math.Min(Current + Ahead, LastPlace) : near;
        if (FindMarker(near) is not { } nearest || FindMarker(far) is not { } farthest)
        {
            Utils_Log.LogError($"当前边界索引值出错： minItemIndex:{MapPlaces.SlotOf(near)},maxItemIndex:{MapPlaces.SlotOf(far)},当前关卡：{Current}");
            return;
        }

        if (far - InView >= near && FindMarker(far - InView) is { } last)
            farthest = last;
        mapCamera.SetBounds(nearest.Transform.LocalPosition.Z, farthest.Transform.LocalPosition.Z);
    }

    private void PlaceCameraAtLevel()
    {
        // Whoever has come to the end stands at the last place.
        Current = Math.Min(Current, LastPlace);
        if (FindMarker(Current) is { } marker)
            mapCamera.StandBefore(marker.Transform.LocalPosition.Z);
        else
            Utils_Log.LogError($"{typeof(TMarker).Name}为空");
    }

    // The way grows from marker to marker: slowly at first, the rest at once.
    private IEnumerator Reveal()
    {
        yield return Wait.Seconds(RevealDelay);
        // No line leads to the first marker of all.
        var unled = revealItems.Count - revealLines.Count;
        for (var i = 0; i < unled; i++)
            revealItems[i].StartShowEffect(Current);
        for (var i = 0; i < revealLines.Count; i++)
        {
            var interval = i < SlowReveals ? RevealInterval : 0;
            yield return Wait.RealSeconds(interval);
            revealLines[i].SetActive(true);
            if (i == 0 && unled == 0)
                revealLines[i].StartEffect();
            yield return Wait.RealSeconds(interval);
            if (i <= SlowReveals)
                revealItems[i + unled].StartShowEffect(Current);
            else
                revealItems[i + unled].SetActive(true);
        }
    }
}
