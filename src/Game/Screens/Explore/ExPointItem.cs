/*
 * Draws one map point from its state and its event row, and opens the event on a tap. SetData
 * keeps a reference to the point, so a later Refresh shows whatever state the point has by then.
 * Refresh passes the state to SetPointByState, which may schedule a delayed highlight. That
 * pending highlight is the one thing that outlives a call, so it is cancelled on each redraw and
 * on disposal.
 */
using ExploreSystem.Map;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A point of the map, with its event and whether the player can reach it or has completed it.</summary>
public sealed class ExPointItem : BaseItem
{
    private MapPoint? point;
    private Tween? highlightTween;

    public MapPoint? GetPoint() => point;

    /// <summary>Returns the id of the point, or -1 if there is none.</summary>
    public int GetID() => point?.id ?? -1;

    public void SetData(MapPoint shown)
    {
        point = shown;
        Refresh();
    }

    public override void Refresh()
    {
        if (point is null)
            return;
        // An event without a row is only logged, and the cell keeps its previous look.
        if (ExEventDictionary.GetParam(point.eventID) is not { } row)
        {
            CLog.Error($"ExEvent is null eventID:{point.eventID}");
            return;
        }

        var isMain = ExeventExtra.IsMain(row);
        SetPointByState(point.state, row, isMain);
        Get("Img_Complete").SetActive(point.state == PointState.completed);
        Get("MainMission").SetActive(isMain && point.state != PointState.completed);
    }

    public override void Dispose()
    {
        // Otherwise the delayed call could still run and switch on effects of a disposed cell.
        highlightTween?.Kill();
        base.Dispose();
    }

    protected override void Awake() => Get<Button>("Btn_Event").AddClick(OpenEvent);

    private void SetPointByState(PointState state, ExEvent row, bool isMain)
    {
        // A highlight still waiting from an earlier state would light the cell after the effects
        // are switched off here.
        highlightTween?.Kill();
        Get("Effect").SetActive(false);
        Get("Current").SetActive(false);
        // Points in other states, such as Locked or completed, show no name. Of these three, only
        // reachable also gets the highlight: a repeatable point has a name but no effect.
        var isNamed = state is PointState.unLock or PointState.reachable or PointState.repeatable;
        Get("Img_NotSelect").SetActive(isNamed);
        if (!isNamed)
            return;
        Get<Image>("Img_NotSelect").SetSpriteAuto(isMain ? "di_shijian2" : "di_shijian1");
        Get<Text>("eventName").Content = LangText.GetText(ExeventExtra.GetEventTitleName(row));
        // After a random delay, so that the points don't light up all at once.
        if (state == PointState.reachable)
            highlightTween = Tween.CallAfter(Utils_Random.GetRandom(0.1f, 0.6f), () => Highlight(isMain));
    }

    private void Highlight(bool isMain)
    {
        Get("Effect").SetActive(true);
        Get("pavik_eff_ExPointItem01").SetActive(!isMain);
        Get("pavik_eff_ExPointItem01_2").SetActive(isMain);
    }

    private void OpenEvent()
    {
        if (point is null)
            return;
        CLog.Warning($"click MapId:{point.id}, EventId:{point.eventID}");
        // The event opens only if this call returns true.
        if (ExploreMapControl.TryUseFuelOrOpenFuelWindow())
            ExploreSystemControl.EventCtrl.OpenEvent(point, PointState.Locked);
    }
}
