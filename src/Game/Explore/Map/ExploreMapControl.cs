using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace ExploreSystem.Map;

/// <summary>The map of the explore mode: where the player is, where the player may go next, and on which points tasks can be placed.</summary>
public sealed class ExploreMapControl
{
    /// <summary>Events that create a new map or lead elsewhere. No other event takes their points.</summary>
    public List<int> SpecialEventId { get; } = [1, 2, 3];

    /// <summary>The present map; it has no points until another one is set.</summary>
    public MapData MapData { get; set; } = new();

    /// <summary>Where the player stands; null on an empty map.</summary>
    public MapPoint? CurrentPoint { get => MapData.Current; set => MapData.Current = value; }

    private static ExploreUI? Window => FerroxEntry.GetModule<UIModule>().GetUI<ExploreUI>();

    /// <summary>Takes the fuel for one flight. If there is none, shows the player where to get more.</summary>
    public static bool TryUseFuelOrOpenFuelWindow()
    {
        if (ExploreSystemControl.DataFacade.Fuel < 1)
        {
            ExploreSystemControl.OpenFuelWindow();
            return false;
        }

        ExploreSystemControl.DataFacade.UseFule();
        return true;
    }

    public void SetCurrentState(PointState state)
    {
        if (CurrentPoint is { } point)
            SetPointState(point, state);
    }

    public void SetPointState(MapPoint point, PointState state) => point.state = state;

    /// <summary>Resets a point that gets another event, so that it can be played again.</summary>
    public void NormalSetPointState(MapPoint point) => point.state = point.state switch
    {
        PointState.Locked or PointState.unLock => PointState.unLock,
        PointState.reachable or PointState.repeatable or PointState.completed => PointState.reachable,
        _ => point.state,
    };

    public MapPoint? FindPointById(int id) => MapData.FindPoint(id);

    public MapPoint? FindPointById(int col, int row) => MapData.FindPoint(col, row);

    /// <summary>Returns the points with this event that the player hasn't completed.</summary>
    public List<MapPoint> FindPointByEventId(int id)
        => [.. MapData.AllPoints.Where(point => point.eventID == id && point.state != PointState.completed && ExEventDictionary.GetParam(id) is not null)];

    /// <summary>The point that leads to the next map.</summary>
    public MapPoint? FindRefreshPoint() => FindPointByEventId((int)MapPointType.Refresh).FirstOrDefault();

    /// <summary>The completed points in the farthest column that the player has reached.</summary>
    /// <param name="farthest">The number of the farthest column; -1 on an empty map.</param>
    public List<MapPoint> FindFarWayPoints(out int farthest)
    {
        var refresh = FindRefreshPoint();
        var visited = MapData.Points.Values
            .TakeWhile(column => column.mapPoints.Exists(point => point != refresh && point.state is PointState.repeatable or PointState.completed))
            .LastOrDefault();
        farthest = visited?.Col ?? -1;
        return visited?.mapPoints.FindAll(static point => point.state == PointState.completed) ?? [];
    }

    /// <summary>Returns the points in a range of columns, counted from the farthest one that the player has reached, without the map's last column.</summary>
    public List<MapPoint> FindNextPointsByCol(int first, int last)
    {
        _ = FindFarWayPoints(out var farthest);
        return farthest < 0 || FindRefreshPoint() is not { } refresh
            ? []
            : [.. MapData.AllPoints.Where(point => point.col >= farthest + first && point.col <= farthest + last && point.col < refresh.col)];
    }

    /// <summary>Returns the points within a range of steps ahead, along the lines from the farthest points that the player has completed.</summary>
    public List<MapPoint> FindNextPointsByStep(int least, int most)
    {
        var refresh = FindRefreshPoint();
        var found = new List<MapPoint>();
        foreach (var start in FindFarWayPoints(out _))
        {
            List<MapPoint> reached = [start];
            for (var step = 0; step <= most && reached.Count > 0; step++)
            {
                if (step >= least)
                    found.AddRange(reached.Where(point => point != refresh));
                reached = [.. reached.SelectMany(MapData.GetConnectedPoints).Distinct()];
            }
        }

        return [.. found.Distinct()];
    }

    /// <summary>Random points ahead of the player; if there are fewer than the count, all of them.</summary>
    /// <param name="group">The group to which their events must belong; null for any.</param>
    public List<MapPoint> RandomPointLimit(ExEventGroup? group, PointState state, int count)
    {
        var ahead = MapData.AllPoints.Where(point => point.col > CurrentPoint?.col && point.state == state && CanHoldMission(point));
        var fitting = group is null ? ahead : ahead.Where(point => HasEventGroup(group, point));
        return [.. Utils_Random.ShuffleList([.. fitting]).Take(count)];
    }

    /// <summary>All points that are out of reach and have an event of this group.</summary>
    public List<MapPoint> CheckMissionExistNum(ExEventGroup group)
        => [.. MapData.AllPoints.Where(point => point.state == PointState.Locked && HasEventGroup(group, point))];

    /// <summary>Returns different points for missions: if possible, points out of reach with an event of this group, otherwise any free ones.</summary>
    public List<MapPoint> FindMissionPoints(ExEventGroup group, int count)
    {
        var found = RandomPointLimit(group, PointState.Locked, count);
        AddRandomPoints(PointState.Locked);
        found = [.. found.Union(CheckMissionExistNum(group).Where(CanHoldMission))];
        AddRandomPoints(PointState.reachable);
        return found;

        void AddRandomPoints(PointState state) => found = [.. found, .. RandomPointLimit(null, state, int.MaxValue).Except(found).Take(count - found.Count)];
    }

    /// <summary>Puts missions on the map, as many as there is room for.</summary>
    public void SetMissions(ExEventGroup group, IReadOnlyList<int> events)
    {
        foreach (var (point, id) in FindMissionPoints(group, events.Count).Zip(events))
            PlaceMission(point, id);
        RefreshMap();
    }

    /// <summary>Puts a mission in place of a point's event.</summary>
    public void PlaceMission(MapPoint point, int eventId)
    {
        point.eventID = eventId;
        NormalSetPointState(point);
    }

    /// <inheritdoc cref="MapData.LightPoint"/>
    public void LightPoint(MapPoint point) => MapData.LightPoint(point);

    /// <summary>Moves the player to a point within reach, and opens its event. A new point costs fuel, except the one that leads to the next map.</summary>
    public bool CheckPointMove(MapPoint point)
    {
        if (!CanMoveTo(point) && (point != CurrentPoint || point.state == PointState.completed))
            return false;
        if (point.state == PointState.reachable && point.eventID != (int)MapPointType.Refresh && !TryUseFuelOrOpenFuelWindow())
            return false;
        MoveToPoint(point);
        return true;
    }

    /// <summary>Brings a point into the middle of the explore window, if that is open.</summary>
    public void ShowMapPoint(int id)
    {
        if (FindPointById(id) is { } point)
            Window?.SetCurrentPos(point);
    }

    public void CloseUI() => Window?.CloseSelf();

    /// <summary>The distance between this point and the player.</summary>
    public int GetDistance(MapPoint point)
    {
        const int Step = 50;
        return CurrentPoint is { } here ? (int)(new Vector2(point.row - here.row, point.col - here.col).Length() * Step) : 0;
    }

    /// <summary>Refreshes the explore window, if it is open.</summary>
    public void RefreshMap() => Window?.RefreshUI();

    /// <summary>A random element of the list, which must not be empty.</summary>
    public T GetRandom<T>(IReadOnlyList<T> list) => RandomHelper.Random(list);

    private static bool HasEventGroup(ExEventGroup? group, MapPoint point) => ExEventDictionary.GetParam(point.eventID)?.groupID == group;

    private static bool CanMoveTo(MapPoint point)
    {
        if (point.state == PointState.unLock)
            EasyFunction.ShowMessage(LangText.GetText("ExlockTip"));
        return point.state is PointState.reachable or PointState.repeatable;
    }

    private bool CanHoldMission(MapPoint point) => !SpecialEventId.Contains(point.eventID) && point != CurrentPoint;

    private void MoveToPoint(MapPoint point)
    {
        CurrentPoint = point;
        Window?.SetCurrentPos(point);
        LightPoint(point);
        RefreshMap();
        ExploreSystemControl.EventCtrl.OpenEvent(point, point.state);
    }
}
