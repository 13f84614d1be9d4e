namespace Proj_pavik.UI.MainMenu;

/// <summary>The map of all voyages, as a way that leads from one to the next. The event "SwitchExploreMode" shows and hides the map.</summary>
public sealed class ExploreMapController : PathMap<ExChapterItem>
{
    private const int MaxVoyages = 12;

    protected override string VisibilityEventName => MyGlobalEventType.SwitchExploreMode;

    protected override string MarkerTemplatePath => "Item/ExChapterItem";

    protected override int MarkerCountAhead => MaxVoyages;

    protected override float RevealDelaySeconds => 0.1f;

    protected override float RevealIntervalSeconds => 0.1f;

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

    protected override IEnumerable<(int Id, float[] Place)> GetMarkerPositions()
        => ExploreMapPosDictionary.GetParamList().Take(MaxVoyages).Select(static row => (row.id, row.posArr));

    protected override bool IdExists(int id) => ExChapterDictionary.Contain(id);

    protected override (bool IsShown, int Current) ParseVisibilityEvent(object?[]? args)
        => args is [true, int chapter and > 0, ..] ? (true, chapter) : (args is [true, ..], CurrentId);

    // The next time the map is shown, it begins at the voyage that the player has chosen.
    private void OnChangeChapter(object?[]? args)
    {
        if (args is [int chapter, ..] && ExploreChapterItem.IsVoyageUnlocked(ExChapterDictionary.GetParam(chapter)))
            CurrentId = chapter;
    }
}
