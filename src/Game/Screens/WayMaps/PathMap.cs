using System.Collections;

namespace Proj_pavik;

/// <summary>
/// A map with a line of markers that leads into the distance: the last ones that the player has passed, and those ahead.
/// An event shows and hides it.
/// </summary>
public abstract class PathMap<TMarker> : Component where TMarker : Component, IMapMarker
{
    private const string LineTemplatePath = "Item/line";
    private const int MarkerCountBehind = 2;

    // The camera stops so many markers before the last marker.
    private const int CameraStopMargin = 2;
    private const float LineWidth = 0.15f;
    private const float LineTemplateLength = 10;
    private const int SlowRevealCount = 5;

    public MapCamera mapCamera = null!;
    public Transform mapHolder = null!;

    private readonly List<LineEffect> linesToReveal = [];
    private readonly List<TMarker> markersToReveal = [];
    private MapPositions positions = null!;
    private TMarker?[] mapItems = [];
    private bool isShown;

    /// <summary>The id of the level or voyage that the player has reached.</summary>
    protected int CurrentId { get; set; }

    protected abstract string VisibilityEventName { get; }

    protected abstract string MarkerTemplatePath { get; }

    /// <summary>How many markers are shown after the current one.</summary>
    protected abstract int MarkerCountAhead { get; }

    /// <summary>How long the map waits before the new markers appear, in seconds.</summary>
    protected abstract float RevealDelaySeconds { get; }

    /// <summary>The pause between a line and the next marker while they appear, in seconds.</summary>
    protected abstract float RevealIntervalSeconds { get; }

    private int LastId => positions.LastLevelId;

    /// <summary>Returns all ids with their positions: x, y and z.</summary>
    protected abstract IEnumerable<(int Id, float[] Place)> GetMarkerPositions();

    /// <summary>Returns whether a level or voyage has this id. Once the player has won the last one, none has the id <see cref="CurrentId"/>.</summary>
    protected abstract bool IdExists(int id);

    /// <summary>Reads the event that shows or hides the map.</summary>
    /// <returns>Whether the map is shown, and the id that the player has reached.</returns>
    protected abstract (bool IsShown, int Current) ParseVisibilityEvent(object?[]? args);

    protected override void OnCreated()
    {
        positions = new MapPositions([.. GetMarkerPositions()]);
        mapItems = new TMarker?[positions.Count];
        MsgDispatcher.AddEventListener(VisibilityEventName, OnVisibilityChanged);
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        SceneObject.SetActive(false);
    }

    protected override void OnEnabled()
    {
        if (!isShown)
            return;
        positions.ResetDepthOffset();
        BuildMapItems();
        ComputeCameraBounds();
        PlaceCameraAtLevel();
        OnMarkersPlaced();
        StartRoutine(RevealMarkers());
    }

    protected override void OnDisabled() => ClearMap();

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(VisibilityEventName, OnVisibilityChanged);

    /// <summary>Called when the markers and the camera are in their positions.</summary>
    protected virtual void OnMarkersPlaced() { }

    protected TMarker? FindMarker(int id)
        => MapPositions.GetIndex(id) is >= 0 and var index && index < mapItems.Length ? mapItems[index] : null;

    private void OnVisibilityChanged(object?[]? args)
    {
        (isShown, CurrentId) = ParseVisibilityEvent(args);
        SceneObject.SetActive(isShown);
    }

    private void ClearMap()
    {
        for (var child = mapHolder.FirstChild; child is not null; child = child.NextSibling)
            child.SceneObject.Destroy();
        Array.Clear(mapItems);
        linesToReveal.Clear();
        markersToReveal.Clear();
    }

    private void BuildMapItems()
    {
        for (var id = CurrentId - MarkerCountBehind; id <= CurrentId + MarkerCountAhead; id++)
            if (positions.Contains(id))
                AddMarker(id, MapPositions.GetIndex(id), isNew: id >= CurrentId);
    }

    private void AddMarker(int id, int slot, bool isNew)
    {
        if (positions.GetShiftedPosition(slot) is not { } place
            || AssetLoader.Instance.LoadFormDic(MarkerTemplatePath, place, mapHolder)?.GetComponent<TMarker>() is not { } marker)
            return;
        mapItems[slot] = marker;
        marker.Show(id, CurrentId, mapCamera.Camera);
        marker.SetActive(!isNew);
        if (isNew)
            markersToReveal.Add(marker);
        if (slot > 0 && mapItems[slot - 1] is { } previous)
            DrawMapLine(previous.Transform.LocalPosition, marker.Transform.LocalPosition, id <= CurrentId, isNew);
    }

    private void DrawMapLine(Vector3 start, Vector3 end, bool isLit, bool isNew)
    {
        if (AssetLoader.Instance.LoadFormDic(LineTemplatePath, (start + end) / 2, mapHolder)?.GetComponent<LineEffect>() is not { } line)
            return;
        var back = start - end;
        line.Transform.LocalEulerAngles = new Vector3(0, MathF.Atan2(back.X, back.Z) * 180 / MathF.PI, 0);
        line.Transform.LocalScale = new Vector3(LineWidth, 1, back.Length() / LineTemplateLength);
        line.SetLit(isLit);
        line.SetActive(!isNew);
        if (isNew)
            linesToReveal.Add(line);
    }

    private void ComputeCameraBounds()
    {
        var isOnWay = IdExists(CurrentId);
        var near = isOnWay ? CurrentId : CurrentId - 1;
        var far = isOnWay ? Math.Min(CurrentId + MarkerCountAhead, LastId) : near;
        if (FindMarker(near) is not { } nearest || FindMarker(far) is not { } farthest)
        {
            Utils_Log.LogError($"当前边界索引值出错： minItemIndex:{MapPositions.GetIndex(near)},maxItemIndex:{MapPositions.GetIndex(far)},当前关卡：{CurrentId}");
            return;
        }

        if (far - CameraStopMargin >= near && FindMarker(far - CameraStopMargin) is { } last)
            farthest = last;
        mapCamera.SetBounds(nearest.Transform.LocalPosition.Z, farthest.Transform.LocalPosition.Z);
    }

    private void PlaceCameraAtLevel()
    {
        // Once the player has won everything, CurrentId is beyond the last marker. The camera then shows the last one.
        CurrentId = Math.Min(CurrentId, LastId);
        if (FindMarker(CurrentId) is { } marker)
            mapCamera.MoveInFrontOf(marker.Transform.LocalPosition.Z);
        else
            Utils_Log.LogError($"{typeof(TMarker).Name}为空");
    }

    // Makes the markers appear one after the other: the first ones slowly, the rest at once.
    private IEnumerator RevealMarkers()
    {
        yield return Wait.Seconds(RevealDelaySeconds);
        // The very first marker of a map has no line that leads to it.
        var unled = markersToReveal.Count - linesToReveal.Count;
        for (var i = 0; i < unled; i++)
            markersToReveal[i].StartShowEffect(CurrentId);
        for (var i = 0; i < linesToReveal.Count; i++)
        {
            var interval = i < SlowRevealCount ? RevealIntervalSeconds : 0;
            yield return Wait.RealSeconds(interval);
            linesToReveal[i].SetActive(true);
            if (i == 0 && unled == 0)
                linesToReveal[i].StartEffect();
            yield return Wait.RealSeconds(interval);
            if (i <= SlowRevealCount)
                markersToReveal[i + unled].StartShowEffect(CurrentId);
            else
                markersToReveal[i + unled].SetActive(true);
        }
    }
}
