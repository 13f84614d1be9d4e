using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace ExploreSystem.Map;

/// <summary>The map to explore: where the player stands and may go, and the places where something can be put in the way.</summary>
public sealed class ExploreMapControl
{
    /// <summary>The events that refresh a map or lead elsewhere, whose places no other takes.</summary>
    public List<int> SpecialEventId { get; } = [1, 2, 3];

    /// <summary>Without points until somebody puts a map here.</summary>
    public MapData MapData { get; set; } = new();

    /// <summary>Where the player stands; none on an empty map.</summary>
    public MapPoint? CurrentPoint { get => MapData.Current; set => MapData.Current = value; }

    private static ExploreUI? Window => FerroxEntry.GetModule<UIModule>().GetUI<ExploreUI>();

    /// <summary>Takes the fuel for one flight, or leads the player to more.</summary>
    public static bool TryUseFuel()
    {
        if (ExploreSystemControl.DataFacade.Fuel < 1)
        {
            ExploreSystemControl.OfferFuel();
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

    /// <summary>For a point that gets another event: what was done there is to do again.</summary>
    public void NormalSetPointState(MapPoint point) => point.state = point.state switch
    {
        PointState.Locked or PointState.unLock => PointState.unLock,
        PointState.reachable or PointState.repeatable or PointState.completed => PointState.reachable,
        _ => point.state,
    };

    public MapPoint? FindPointById(int id) => MapData.FindPoint(id);

    public MapPoint? FindPointById(int col, int row) => MapData.FindPoint(col, row);

    /// <summary>Where the event is still to come.</summary>
    public List<MapPoint> FindPointByEventId(int id)
        => [.. MapData.AllPoints.Where(point => point.eventID == id && point.state != PointState.completed && ExEventDictionary.GetParam(id) is not null)];

    /// <summary>The way to the next map.</summary>
    public MapPoint? FindRefreshPoint() => FindPointByEventId((int)MapPointType.Refresh).FirstOrDefault();

    /// <summary>What is done in the farthest column that the player has come to.</summary>
    /// <param name="farthest">-1 on an empty map.</param>
    public List<MapPoint> FindFarWayPoints(out int farthest)
    {
        var refresh = FindRefreshPoint();
        var visited = MapData.Points.Values.TakeWhile(column => column.mapPoints.Exists(point => point != refresh && point.state is PointState.repeatable or PointState.completed)).LastOrDefault();
        farthest = visited?.Col ?? -1;
        return visited?.mapPoints.FindAll(static point => point.state == PointState.completed) ?? [];
    }

    /// <summary>The points of some columns, counted from the farthest that the player has come to; none at the end of the map or beyond.</summary>
    public List<MapPoint> FindNextPointsByCol(int first, int last)
    {
        _ = FindFarWayPoints(out var farthest);
        return farthest < 0 || FindRefreshPoint() is not { } refresh
            ? []
            : [.. MapData.AllPoints.Where(point => point.col >= farthest + first && point.col <= farthest + last && point.col < refresh.col)];
    }

    /// <summary>What lies so many steps ahead, along the lines from where the player has been.</summary>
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
                reached = [.. reached.SelectMany(MapData.NextTo).Distinct()];
            }
        }

        return [.. found.Distinct()];
    }

    /// <summary>Points ahead of the player by chance, as many as there are up to the count.</summary>
    /// <param name="group">Of their events; none for any.</param>
    public List<MapPoint> RandomPointLimit(ExEventGroup? group, PointState state, int count)
    {
        var ahead = MapData.AllPoints.Where(point => point.col > CurrentPoint?.col && point.state == state && IsFree(point) && (group is null || IsOf(group, point)));
        return [.. Utils_Random.ShuffleList([.. ahead]).Take(count)];
    }

    /// <summary>All that is out of reach and has such an event.</summary>
    public List<MapPoint> CheckMissionExistNum(ExEventGroup group) => [.. MapData.AllPoints.Where(point => point.state == PointState.Locked && IsOf(group, point))];

    /// <summary>Where missions may come: at best out of reach and in place of such events, else wherever there is room. No point comes twice.</summary>
    public List<MapPoint> FindMissionPoints(ExEventGroup group, int count)
    {
        var found = RandomPointLimit(group, PointState.Locked, count);
        Fill(PointState.Locked);
        found = [.. found.Union(CheckMissionExistNum(group).Where(IsFree))];
        Fill(PointState.reachable);
        return found;

        void Fill(PointState state) => found = [.. found, .. RandomPointLimit(null, state, int.MaxValue).Except(found).Take(count - found.Count)];
    }

    /// <summary>Puts missions on the map, as many as there is room for.</summary>
    public void SetMissions(ExEventGroup group, IReadOnlyList<int> events)
    {
        foreach (var (point, id) in FindMissionPoints(group, events.Count).Zip(events))
            SetMission(point, id);
        RefreshMap();
    }

    /// <summary>Puts a mission in place of a point's event.</summary>
    public void SetMission(MapPoint point, int eventId)
    {
        point.eventID = eventId;
        NormalSetPointState(point);
    }

    /// <inheritdoc cref="MapData.LightPoint"/>
    public void LightPoint(MapPoint point) => MapData.LightPoint(point);

    /// <summary>Goes to a point, if it is within reach, and opens its event. A new place costs fuel, the way to the next map does not.</summary>
    public bool CheckPointMove(MapPoint point)
    {
        if (!CanMoveTo(point) && (point != CurrentPoint || point.state == PointState.completed))
            return false;
        if (point.state == PointState.reachable && point.eventID != (int)MapPointType.Refresh && !TryUseFuel())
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

    /// <summary>From where the player stands.</summary>
    public int GetDistance(MapPoint point)
    {
        const int Step = 50;
        return CurrentPoint is { } here ? (int)(new Vector2(point.row - here.row, point.col - here.col).Length() * Step) : 0;
    }

    /// <summary>Brings the explore window up to date, if it is open.</summary>
    public void RefreshMap() => Window?.RefreshUI();

    /// <summary>One of the list, which must not be empty.</summary>
    public T GetRandom<T>(IReadOnlyList<T> list) => RandomHelper.Random(list);

    private static bool IsOf(ExEventGroup? group, MapPoint point) => ExEventDictionary.GetParam(point.eventID)?.groupID == group;

    private static bool CanMoveTo(MapPoint point)
    {
        if (point.state == PointState.unLock)
            EasyFunction.ShowMessage(LangText.GetText("ExlockTip"));
        return point.state is PointState.reachable or PointState.repeatable;
    }

    private bool IsFree(MapPoint point) => !SpecialEventId.Contains(point.eventID) && point != CurrentPoint;

    private void MoveToPoint(MapPoint point)
    {
        CurrentPoint = point;
        Window?.SetCurrentPos(point);
        LightPoint(point);
        RefreshMap();
        ExploreSystemControl.EventCtrl.OpenEvent(point, point.state);
    }
}
