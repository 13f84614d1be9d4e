/*
 * Tests the widgets of the voyage map: what a point shows in each state, when a line is lit, and
 * which voyage markers the map puts out. Each test builds its widget from a prefab that
 * LoadTemplate fetches, feeds it data and reads the result back from the scene. The map test
 * steers its map with dispatched messages instead of direct calls. AddTableRows, handed to
 * PlayerRun, supplies the voyages, their positions and the event, so the expected numbers follow
 * from those rows.
 */
using ExploreSystem.Map;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class MapWidgetsTests : IDisposable
{
    private const int TalkEventId = 10;

    private readonly PlayerRun player = new(prepare: AddTableRows, isDeveloper: true);

    /// <summary>
    /// Finds the maps through the cameras, since a map's camera is a child of the object that holds
    /// the controller. The query runs anew at each use, so it shows the markers of that moment.
    /// </summary>
    private static IEnumerable<ExChapterItem> Markers => Camera.All
        .Select(static camera => camera.Transform.Parent?.SceneObject.GetComponent<ExploreMapController>())
        .OfType<ExploreMapController>()
        .SelectMany(static map => map.SceneObject.GetComponentsInChildren<ExChapterItem>());

    public void Dispose() => player.Dispose();

    [Fact]
    public void APointShowsWhatThePlayerCanDoThere()
    {
        FerroxEntry.GetModule<UIModule>().Show<ExploreUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreUI>() is not null);
        var cell = new ExPointItem();
        cell.Instantiate(LoadTemplate("Item/ExPointItem"), WindowActions.FindWindow<ExploreUI>()!.Get("BG").Transform);
        var point = new MapPoint(1, 2, PointState.Locked, TalkEventId, 0, 0);
        // The tuple is evaluated from left to right, so the ID is read before the first SetData,
        // while it is still -1.
        Assert.Equal((-1, "", "Img_Complete"), (cell.GetID(), GetShownParts(PointState.Locked), GetShownParts(PointState.completed)));
        Assert.Equal(
            ("Img_NotSelect", "Img_NotSelect", "Img_NotSelect Effect pavik_eff_ExPointItem01"),
            (GetShownParts(PointState.unLock), GetShownParts(PointState.repeatable), GetShownParts(PointState.reachable)));

        var fuel = ExploreSystemControl.DataFacade.Fuel;
        // The last call of GetShownParts left the point reachable, so the press opens the event
        // window and costs one unit of fuel.
        cell.Get<Button>("Btn_Event").OnSubmit();
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreEventUI>() is not null);
        Assert.Equal((12, fuel - 1), (cell.GetID(), ExploreSystemControl.DataFacade.Fuel));
        Assert.Empty(player.Game.Errors);

        string GetShownParts(PointState state)
        {
            point.state = state;
            cell.SetData(point);
            player.Game.RunFrames(40);
            string[] parts = ["Img_Complete", "MainMission", "Img_NotSelect", "Effect", "pavik_eff_ExPointItem01", "pavik_eff_ExPointItem01_2"];
            return string.Join(' ', parts.Where(name => cell.Get(name).ActiveInHierarchy));
        }
    }

    [Theory]
    [InlineData(PointState.completed, PointState.reachable, true)]
    [InlineData(PointState.completed, PointState.completed, false)]
    [InlineData(PointState.reachable, PointState.Locked, false)]
    public void ALineIsLitWhereThePlayerMayGo(PointState start, PointState end, bool isLit)
    {
        var line = LoadTemplate("Item/ExploreLine").Clone().GetComponent<ExploreLine>()!;
        line.SetData(new MapLine(new MapPoint(0, start, TalkEventId, 0, 0), new MapPoint(10, end, TalkEventId, 0, 0)));
        line.SetColor();
        Assert.Equal(isLit ? ColorConst.PointReach : ColorConst.PointNotReach, line.line.Color);
    }

    [Fact]
    public void TheVoyageMapShowsTheVoyagesAroundTheCurrentOne()
    {
        _ = LoadTemplate("Item/ExChapterItem");
        var map = LoadTemplate("Item/ExploreMapParent").Clone();
        // There is no voyage 0 that the map could show, and the log says so.
        SwitchExploreMode(isShown: true, 0);
        Assert.Contains(player.Game.LogLines, static line => line.Contains("minItemIndex:-2", StringComparison.Ordinal));
        SwitchExploreMode(isShown: true, 4);
        // The map begins two places before the current voyage, so voyage 4 gives the markers 2 to
        // 12, and rows 13 and 14 find no room.
        Assert.Equal(Enumerable.Range(2, 11), Markers.Select(static marker => marker.ChapterID));
        // The table puts voyage 4 at Z -400, and the camera keeps a distance of 98 from it.
        Assert.Equal(-400 + 98, map.GetComponentInChildren<MapCamera>()!.Transform.LocalPosition.Z, 0.01);
        // The player's rank is high enough for the first of these voyages, but not for the second.
        MsgDispatcher.SendMessage(StrConst.ChangeChapter, 1);
        MsgDispatcher.SendMessage(StrConst.ChangeChapter, 5);
        SwitchExploreMode(isShown: false, 0);
        Assert.Empty(Markers);
        SwitchExploreMode(isShown: true, 0);
        Assert.Equal(Enumerable.Range(1, 12), Markers.Select(static marker => marker.ChapterID));
        Assert.Empty(player.Game.Errors);
        map.DestroyNow();

        void SwitchExploreMode(bool isShown, int chapter)
        {
            // Hiding first makes each call start from a hidden map, even when the call before left
            // it shown.
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchExploreMode, false, 0);
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchExploreMode, isShown, chapter);
            player.Game.RunFrames(240);
        }
    }

    private SceneObject LoadTemplate(string path)
    {
        SceneObject? template = null;
        AssetLoader.Instance.AsyncLoadPrefab(path, loaded => template = loaded);
        // The loader hands over the prefab through a callback, so the game has to run until it has
        // arrived. Only then is the result known not to be null.
        player.Game.RunUntil(() => template is not null);
        return template!;
    }

    /// <summary>
    /// Positions follow from the ID: odd voyages stand at X 20, even ones at 0, and each is 100
    /// further down Z, so row 3 gets [20,0,-300].
    /// </summary>
    private static void AddTableRows()
    {
        // In these raw strings double braces insert a value and single braces belong to the JSON.
        // Voyage 5 needs rank 26, the others rank 1.
        TestRows.AddRows(ExChapterDictionary.Instance,
            [.. Enumerable.Range(1, 14).Select(static id => $$"""{"id":{{id}},"bgid":1,"unLockMilitaryLv":{{(id == 5 ? 26 : 1)}}}""")]);
        // Puts more places on the map than it can show at once.
        TestRows.AddRows(ExploreMapPosDictionary.Instance,
            [.. Enumerable.Range(1, 14).Select(static id => $$"""{"id":{{id}},"posArr":[{{id % 2 * 20}},0,{{id * -100}}]}""")]);
        TestRows.AddRows(ExEventDictionary.Instance, """{"id":10,"groupID":1,"uiType":12}""");
    }
}
