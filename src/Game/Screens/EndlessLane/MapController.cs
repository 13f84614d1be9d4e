using System.Collections;

namespace Proj_pavik;

/// <summary>The endless lane: a way of lamps that leads into the dark, from the last ones that burn to those far ahead. The lane's window says when it is seen.</summary>
public sealed class MapController : Component
{
    private const string MarkerTemplate = "Item/mapItem";
    private const string LineTemplate = "Item/line";
    private const int LevelsBehind = 2;
    private const int LevelsAhead = 15;

    // The camera stops this many lamps before the last one.
    private const int LampsInView = 2;
    private const float LineWidth = 0.15f;
    private const float LineLength = 10;
    private const float RevealDelay = 0.3f;
    private const float RevealInterval = 0.2f;
    private const int SlowReveals = 5;

    public MapCamera mapCamera = null!;
    public Transform mapHolder = null!;
    public LaneShip Ship = null!;

    private readonly List<LineEffect> revealLines = [];
    private readonly List<MapItem> revealItems = [];
    private MapPlaces places = null!;
    private MapItem?[] mapItems = [];
    private int currentLevel;
    private bool isShown;

    protected override void OnCreated()
    {
        places = new MapPlaces(EndlessMapPosDictionary.GetParamList());
        mapItems = new MapItem?[places.Count];
        MsgDispatcher.AddEventListener(MyGlobalEventType.SwitchEndlessMode, OnSwitch);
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
        PlaceShip();
        StartRoutine(Reveal());
    }

    protected override void OnDisabled() => ClearMap();

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.SwitchEndlessMode, OnSwitch);

    // With the current level it is to be seen, and without it to go.
    private void OnSwitch(object?[]? args)
    {
        isShown = args is [int, ..];
        if (isShown)
            currentLevel = (int)args![0]!;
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
        for (var level = currentLevel - LevelsBehind; level <= currentLevel + LevelsAhead; level++)
            if (places.Contains(level))
                AddMarker(level, MapPlaces.SlotOf(level), isNew: level >= currentLevel);
    }

    private void AddMarker(int level, int slot, bool isNew)
    {
        if (places.Find(slot) is not { } place || AssetLoader.Instance.LoadFormDic(MarkerTemplate, place, mapHolder)?.GetComponent<MapItem>() is not { } marker)
            return;
        mapItems[slot] = marker;
        marker.SetItemInfo(level);
        marker.Setcamera(mapCamera.Camera);
        marker.ChangeItemShow(currentLevel);
        marker.SetActive(!isNew);
        if (isNew)
            revealItems.Add(marker);
        if (slot > 0 && mapItems[slot - 1] is { } previous)
            DrawMapLine(previous, marker, isNew);
    }

    private void DrawMapLine(MapItem from, MapItem to, bool isNew)
    {
        var (start, end) = (from.Transform.LocalPosition, to.Transform.LocalPosition);
        if (AssetLoader.Instance.LoadFormDic(LineTemplate, (start + end) / 2, mapHolder)?.GetComponent<LineEffect>() is not { } line)
            return;
        var back = start - end;
        line.Transform.LocalEulerAngles = new Vector3(0, MathF.Atan2(back.X, back.Z) * 180 / MathF.PI, 0);
        line.Transform.LocalScale = new Vector3(LineWidth, 1, back.Length() / LineLength);
        line.SetLit(to.LevelID <= currentLevel);
        line.SetActive(!isNew);
        if (isNew)
            revealLines.Add(line);
    }

    private void ComputeCameraBounds()
    {
        var isOnLane = EndlessLevelDictionary.Contain(currentLevel);
        var near = MapPlaces.SlotOf(isOnLane ? currentLevel : currentLevel - 1);
        var far = isOnLane ? MapPlaces.SlotOf(Math.Min(currentLevel + LevelsAhead, places.LastLevel)) : near;
        if (FindMarker(near) is not { } nearest || FindMarker(far) is not { } farthest)
        {
            Utils_Log.LogError($"当前边界索引值出错： minItemIndex:{near},maxItemIndex:{far},当前关卡：{currentLevel}");
            return;
        }

        if (far - LampsInView >= near && FindMarker(far - LampsInView) is { } last)
            farthest = last;
        mapCamera.SetBounds(nearest.Transform.LocalPosition.Z, farthest.Transform.LocalPosition.Z);
    }

    private void PlaceCameraAtLevel()
    {
        if (FindMarker(MapPlaces.SlotOf(Math.Min(currentLevel, places.LastLevel))) is { } marker)
            mapCamera.StandBefore(marker.Transform.LocalPosition.Z);
        else
            Utils_Log.LogError("MapItem为空");
    }

    private void PlaceShip()
    {
        var next = MapPlaces.SlotOf(Math.Min(currentLevel, places.LastLevel));
        Ship.Fly(FindMarker(next - 1)?.Transform.LocalPosition, FindMarker(next)?.Transform.LocalPosition, mapCamera.Camera);
    }

    private MapItem? FindMarker(int slot) => slot >= 0 && slot < mapItems.Length ? mapItems[slot] : null;

    // The way grows from lamp to lamp: slowly at first, the rest at once.
    private IEnumerator Reveal()
    {
        yield return Wait.Seconds(RevealDelay);
        // No line leads to the first lamp of all.
        var unled = revealItems.Count - revealLines.Count;
        for (var i = 0; i < unled; i++)
            revealItems[i].StartShowEffect(currentLevel);
        for (var i = 0; i < revealLines.Count; i++)
        {
            var interval = i < SlowReveals ? RevealInterval : 0;
            yield return Wait.RealSeconds(interval);
            revealLines[i].SetActive(true);
            if (i == 0 && unled == 0)
                revealLines[i].StartEffect();
            yield return Wait.RealSeconds(interval);
            if (i <= SlowReveals)
                revealItems[i + unled].StartShowEffect(currentLevel);
            else
                revealItems[i + unled].SetActive(true);
        }
    }
}
