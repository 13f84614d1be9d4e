using ExploreSystem.Map;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A point of a map: how far the player is with it, and what waits there.</summary>
public sealed class ExPointItem : BaseItem
{
    private MapPoint? point;
    private Tween? highlight;

    public MapPoint? GetPoint() => point;

    /// <summary>-1 without a point.</summary>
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
        highlight?.Kill();
        base.Dispose();
    }

    protected override void Awake() => Get<Button>("Btn_Event").AddClick(Open);

    private void SetPointByState(PointState state, ExEvent row, bool isMain)
    {
        highlight?.Kill();
        Get("Effect").SetActive(false);
        Get("Current").SetActive(false);
        var isNamed = state is PointState.unLock or PointState.reachable or PointState.repeatable;
        Get("Img_NotSelect").SetActive(isNamed);
        if (!isNamed)
            return;
        Get<Image>("Img_NotSelect").SetSpriteAuto(isMain ? "di_shijian2" : "di_shijian1");
        Get<Text>("eventName").Content = LangText.GetText(ExeventExtra.GetEventTitleName(row));
        // Not all at once.
        if (state == PointState.reachable)
            highlight = Tween.After(Utils_Random.GetRandom(0.1f, 0.6f), () => Highlight(isMain));
    }

    private void Highlight(bool isMain)
    {
        Get("Effect").SetActive(true);
        Get("pavik_eff_ExPointItem01").SetActive(!isMain);
        Get("pavik_eff_ExPointItem01_2").SetActive(isMain);
    }

    private void Open()
    {
        if (point is null)
            return;
        CLog.Warning($"click MapId:{point.id}, EventId:{point.eventID}");
        if (ExploreMapControl.TryUseFuel())
            ExploreSystemControl.EventCtrl.OpenEvent(point, PointState.Locked);
    }
}
