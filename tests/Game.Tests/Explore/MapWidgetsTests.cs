using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class MapWidgetsTests : IDisposable
{
    private readonly PlayerRun player = new(prepare: PutRows);

    private static IEnumerable<ExChapterItem> Markers => Camera.All.Select(static camera => camera.Transform.Parent?.SceneObject.GetComponent<ExploreMapController>()).OfType<ExploreMapController>()
        .SelectMany(static map => map.SceneObject.GetComponentsInChildren<ExChapterItem>());

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheWorldOfVoyagesGrowsFromThePresentOne()
    {
        _ = Load("Item/ExChapterItem");
        var map = Load("Item/ExploreMapParent").Clone();
        // There is no voyage yet to stand before.
        Switch(isShown: true, 0);
        Assert.Contains(player.Game.Logged, static line => line.Contains("minItemIndex:-2", StringComparison.Ordinal));
        Switch(isShown: true, 4);
        Assert.Equal(Enumerable.Range(2, 11), Markers.Select(static marker => marker.ChapterID));
        Assert.Equal(-400 + 98, map.GetComponentInChildren<MapCamera>()!.Transform.LocalPosition.Z, 0.01);
        // The rank admits the first of them, but not the second.
        MsgDispatcher.SendMessage(StrConst.ChangeChapter, 1);
        MsgDispatcher.SendMessage(StrConst.ChangeChapter, 5);
        Switch(isShown: false, 0);
        Assert.Empty(Markers);
        Switch(isShown: true, 0);
        Assert.Equal(Enumerable.Range(1, 12), Markers.Select(static marker => marker.ChapterID));
        Assert.Empty(player.Game.Errors);
        map.DestroyNow();

        void Switch(bool isShown, int chapter)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchExploreMode, false, 0);
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchExploreMode, isShown, chapter);
            player.Game.Frame(240);
        }
    }

    private SceneObject Load(string path)
    {
        SceneObject? template = null;
        AssetLoader.Instance.AsyncLoadPrefab(path, loaded => template = loaded);
        player.Game.FrameUntil(() => template is not null);
        return template!;
    }

    private static void PutRows()
    {
        TestRows.Put(ExChapterDictionary.Instance, [.. Enumerable.Range(1, 14).Select(static id => $$"""{"id":{{id}},"bgid":1,"unLockMilitaryLv":{{(id == 5 ? 26 : 1)}}}""")]);
        // More than there is room for.
        TestRows.Put(ExploreMapPosDictionary.Instance, [.. Enumerable.Range(1, 14).Select(static id => $$"""{"id":{{id}},"posArr":[{{id % 2 * 20}},0,{{id * -100}}]}""")]);
        TestRows.Put(ExEventDictionary.Instance, """{"id":10,"groupID":1,"uiType":12}""");
    }
}
