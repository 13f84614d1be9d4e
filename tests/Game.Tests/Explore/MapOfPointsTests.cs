/*
 * Checks the map of points that the player travels on: how it is generated, saved, walked,
 * searched and filled with missions. The generator and save tests work on ExploreMap directly,
 * while the others put the fixed map from CreateTwoPathMap into ExploreMapControl.MapData and read
 * it back through Map. Ids on that map are the column times ten plus the row, so 51 is column 5,
 * row 1, and the expected lists can be read as places. The event rows come from AddTableRows,
 * which PlayerRun receives as its prepare step.
 */
using ExploreSystem.Map;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class MapOfPointsTests : IDisposable
{
    /// <summary>
    /// The missions use three ids in a row from MissionEventId, 90 to 92, and each has its row in
    /// AddTableRows.
    /// </summary>
    private const int RefreshEventId = 1, TalkEventId = 10, BattleEventId = 50, MissionEventId = 90;

    private readonly PlayerRun player = new(prepare: AddTableRows);

    private static ExploreMapControl ExploreMapControl => ExploreSystemControl.MapCtrl;

    /// <summary>
    /// Asks the control on each read, so it follows a test that replaces the map.
    /// </summary>
    private static MapData Map => ExploreMapControl.MapData;

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Builds 200 maps for each size, so a bad layout that turns up only now and then is likely to
    /// be met. With 2 columns there are no middle columns to check, and the end point is itself the
    /// reachable point of column 1.
    /// </summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(5, 4)]
    [InlineData(12, 10)]
    public void NewMapsConnectEveryPointWithoutCrossingLines(int columns, int rowLimit)
    {
        for (var i = 0; i < 200; i++)
        {
            var map = new ExploreMap().GeneratMap(columns, rowLimit);
            var (start, end) = (map.FindPoint(0, 0)!, map.FindPoint(columns - 1, 0)!);
            Assert.Equal((PointState.completed, -1480f, 1480f, RefreshEventId, start), (start.state, start.pos.X, end.pos.X, end.eventID, map.Current));
            // Each point but the end leads on, and each point but the start is led to, so there
            // are no dead ends and no points cut off.
            Assert.All(map.AllPoints, point => Assert.True((point == end || point.connects.Count > 0) && (point == start || point.beConnects.Count > 0)));
            Assert.All(map.AllPoints.Where(static point => point.col == 1), static point => Assert.Equal(PointState.reachable, point.state));
            Assert.All(map.Points.Values.Skip(1).SkipLast(1), column => Assert.InRange(column.mapPoints.Count, 3, rowLimit));
            // Compares neighbours in the line list that leave the same column. A line from row 0
            // to 1 followed by one from row 1 to 0 would cross, and it fails because the end row
            // falls. Shared starts or ends pass. Lines must be stored in row order for this to
            // hold.
            foreach (var (line, next) in map.Lines.Zip(map.Lines.Skip(1)).Where(static pair => pair.First.Start.col == pair.Second.Start.col))
                Assert.True(line.Start.row <= next.Start.row && line.End!.row <= next.End!.row);
        }
    }

    [Fact]
    public void AMapCanBeSavedAndLoadedAgain()
    {
        var map = new ExploreMap().GeneratMap(6, 4);
        // The fraction tells truncation from rounding: -123.9 is saved as -123, not -124. Since
        // the fraction is lost, the two maps are compared by their saves and not by this position.
        map.FindPoint(1, 0)!.pos = new Vector2(-123.9f, 7);
        var saved = map.ToSave();
        Assert.StartsWith("0_30_1000_-1480_0", saved.Points[0]);
        Assert.Contains("_-123_7", saved.Points[1]);
        var again = new ExploreMap().LoadMap(saved);
        Assert.Equivalent(saved, again.ToSave(), strict: true);
        Assert.Equal(map.FindPoint(1, 0)!.connects, again.FindPoint(1, 0)!.connects);
        // An empty save must load without an exception and leave no current point.
        Assert.Null(new MapData(new MapSaveData()).Current);
    }

    /// <summary>
    /// Column 1 is open from the start because CreateTwoPathMap lights the first point, while
    /// column 2 is still locked. The move to point 10 costs one fuel and makes point 20 reachable.
    /// </summary>
    [Fact]
    public void AMoveCostsFuelUnlessItLeadsToTheNextMap()
    {
        ExploreMapControl.MapData = CreateTwoPathMap();
        var (fuel, far) = (ExploreDataFacade.Fuel, Map.FindPoint(2, 0)!);
        Assert.False(ExploreMapControl.CheckPointMove(far));
        Assert.True(ExploreMapControl.CheckPointMove(Map.FindPoint(1, 0)!));
        Assert.Equal((fuel - 1, 10, PointState.reachable), (ExploreDataFacade.Fuel, Map.CurrentId, far.state));
        // A repeatable point can be entered again while the player stands on it, at no cost.
        ExploreMapControl.SetCurrentState(PointState.repeatable);
        Assert.True(ExploreMapControl.CheckPointMove(Map.Current!));
        Assert.Equal(fuel - 1, ExploreDataFacade.Fuel);
        ExploreSystemControl.Instance.GoRightMap();
        Assert.False(ExploreMapControl.CheckPointMove(Map.Current!));

        // With no fuel, the point that the first move made reachable is refused, yet the point in
        // column 6 is accepted.
        ExploreDataFacade.AddFule(-ExploreDataFacade.Fuel);
        Assert.False(ExploreMapControl.CheckPointMove(far));
        Map.FindPoint(6, 0)!.state = PointState.reachable;
        Assert.True(ExploreMapControl.CheckPointMove(Map.FindPoint(6, 0)!));
        Assert.Equal(60, Map.CurrentId);
    }

    [Fact]
    public void PointsAheadAreCountedFromTheFarthestVisitedColumn()
    {
        Assert.Empty(ExploreMapControl.FindNextPointsByCol(0, 9));
        Assert.Empty(ExploreMapControl.FindNextPointsByStep(0, 9));
        ExploreMapControl.MapData = CreateTwoPathMap();
        // The arguments are the first and last column, both included. A last column beyond the map
        // is allowed. The end point 60 is left out, so column 6 gives nothing.
        Assert.Equal([10, 11, 20, 21], GetIds(ExploreMapControl.FindNextPointsByCol(1, 2)));
        Assert.Equal([50, 51], GetIds(ExploreMapControl.FindNextPointsByCol(5, 9)));
        Assert.Empty(ExploreMapControl.FindNextPointsByCol(6, 9));
        Map.FindPoint(1, 1)!.state = PointState.completed;
        Assert.Equal([11], GetIds(ExploreMapControl.FindFarWayPoints(out var farthest)));
        Assert.Equal(1, farthest);
        // Steps count from the farthest visited column, here 1, so 0 to 2 covers columns 1 to 3.
        // The first way is left out because it cannot be reached from point 11.
        Assert.Equal([11, 21, 31], GetIds(ExploreMapControl.FindNextPointsByStep(0, 2)));
        Assert.Equal([51], GetIds(ExploreMapControl.FindNextPointsByStep(4, 9)));
        ExploreMapControl.CurrentPoint = Map.FindPoint(2, 1);
        // Point 21 lies at (200, 100) and point 50 at (500, 0), about 316.2 apart. The result is
        // half of that without the fraction, 158.
        Assert.Equal((158, 0), (ExploreMapControl.GetDistance(Map.FindPoint(5, 0)!), ExploreMapControl.GetDistance(Map.Current!)));
    }

    [Fact]
    public void EachMissionGetsAPointOfItsOwnAheadOfThePlayer()
    {
        ExploreMapControl.MapData = CreateTwoPathMap();
        ExploreMapControl.CurrentPoint = Map.FindPoint(3, 0);
        // Event 2 shares group 5 with the battle 50 but has no uiType in its row, and point 40
        // must keep it.
        Map.FindPoint(4, 0)!.eventID = 2;
        // Of the points ahead, 41, 50 and 51 can take a mission. The others have special events, which must stay. The first mission goes to point 51,
        // because a battle is there.
        ExploreMapControl.SetMissions(ExEventGroup.Battle, [MissionEventId, MissionEventId + 1, MissionEventId + 2]);
        // The upper bound leaves out the start point, whose event is MapPointType.Normal.
        Assert.Equal(
            [41, 50, 51],
            Map.AllPoints.Where(static point => point.eventID is >= MissionEventId and < (int)MapPointType.Normal).Select(static point => point.id));
        Assert.Equal((MissionEventId, PointState.unLock, 2), (Map.FindPoint(5, 1)!.eventID, Map.FindPoint(5, 1)!.state, Map.FindPoint(4, 0)!.eventID));
    }

    private static IEnumerable<int> GetIds(IEnumerable<MapPoint> points) => points.Select(static point => point.id);

    /// <summary>A map with two ways of five talks each, from a start to the next map. The last point of the second way is a battle.</summary>
    private static MapData CreateTwoPathMap()
    {
        var map = new MapData();
        map.AddPoint(new MapPoint(0, PointState.completed, (int)MapPointType.Normal, 0, 0));
        for (var col = 1; col <= 5; col++)
            for (var row = 0; row < 2; row++)
                map.AddPoint(new MapPoint(col, row, PointState.Locked, (col, row) == (5, 1) ? BattleEventId : TalkEventId, col * 100, row * 100));
        map.AddPoint(new MapPoint(60, PointState.unLock, RefreshEventId, 600, 0));
        // The points must exist before this loop, because each line is built from two of them. It
        // makes 12 lines, six for each way.
        for (var row = 0; row < 2; row++)
            for (var col = 0; col <= 5; col++)
            {
                // Both ways begin at the only point of the first column, and end at the only point of the last one.
                var left = map.FindPoint(col, col == 0 ? 0 : row)!;
                var right = map.FindPoint(col + 1, col == 5 ? 0 : row)!;
                // Nothing else here connects the points, so the searches by step depend on these
                // lines.
                map.Lines.Add(new MapLine(left, right));
            }

        map.Current = map.FindPoint(0);
        // Lighting the start opens column 1, whose points were created as Locked. It comes after
        // the lines, which say where the start leads.
        map.LightPoint(map.Current!);
        return map;
    }

    private static void AddTableRows() => TestRows.AddRows(
        ExEventDictionary.Instance,
        """{"id":1}""",
        """{"id":2,"groupID":5}""",
        """{"id":10,"groupID":1,"uiType":12}""",
        """{"id":50,"groupID":5,"uiType":12}""",
        """{"id":90,"groupID":1}""", """{"id":91,"groupID":1}""", """{"id":92,"groupID":1}""");
}
