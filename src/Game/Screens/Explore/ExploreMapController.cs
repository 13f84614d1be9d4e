namespace Proj_pavik.UI.MainMenu;

/// <summary>The world of all voyages, as a way that leads from one to the next. It is seen between two events "SwitchExploreMode".</summary>
public sealed class ExploreMapController : WayMap<ExChapterItem>
{
    private const int MostVoyages = 12;

    protected override string SwitchEvent => MyGlobalEventType.SwitchExploreMode;

    protected override string MarkerTemplate => "Item/ExChapterItem";

    protected override int Ahead => MostVoyages;

    protected override float RevealDelay => 0.1f;

    protected override float RevealInterval => 0.1f;

    protected override void OnCreated()
    {
        base.OnCreated();
        MsgDispatcher.AddEventListener(StrConst.ChangeChapter, OnChangeChapter);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        MsgDispatcher.RemoveEventListener(StrConst.ChangeChapter, OnChangeChapter);
    }

    protected override IEnumerable<(int Id, float[] Place)> ReadPlaces() => ExploreMapPosDictionary.GetParamList().Take(MostVoyages).Select(static row => (row.id, row.posArr));

    protected override bool IsKnown(int id) => ExChapterDictionary.Contain(id);

    protected override (bool IsShown, int Current) ReadSwitch(object?[]? args)
        => args is [true, int chapter and > 0, ..] ? (true, chapter) : (args is [true, ..], Current);

    // It is seen from there the next time.
    private void OnChangeChapter(object?[]? args)
    {
        if (args is [int chapter, ..] && ExploreChapterItem.IsOpen(ExChapterDictionary.GetParam(chapter)))
            Current = chapter;
    }
}
