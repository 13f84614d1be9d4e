using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window of the season pass. One page has the rewards of all levels, the highest on top;
/// the other has the missions that bring experience.
/// </summary>
public sealed class PassCheckUI : UIOrderBase
{
    private const float LevelScrollSeconds = 0.2f;
    private const int MinFlyingMedals = 5;
    private const int PointsPerMedal = 20;

    private readonly DynamicListProvider<MedalReward> rewardProvider = new();
    private string medalSpriteName = "";

    public PassCheckUI()
    {
        Weight = 20;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private static PassCheckControl PassCheckControl => PassCheckControl.I;

    private static ImagePool IconPool => NewObjectPoolMgr.Instance.ImagePool;

    private MedalExpUI Header => Get<MedalExpUI>("ExpPart");

    private bool IsLevelTabOpen => Get("MedalPart").ActiveSelf;

    /// <summary>Shows the current season. Also called when a new season begins while the window is open.</summary>
    public override void Refresh()
    {
        Get<LocalisedText>("Season").Key = $"Pass_Season{PassCheckControl.LoopIndex}";
        if (PassCheckControl.advanceRwdLst is [var best, ..])
            Get<LargeDrawing>("Prize").ShowUnitUnlockedBy(best.ID);
        rewardProvider.datas = [.. PassCheckControl.GetRwdLst().AsEnumerable().Reverse()];
        rewardProvider.UpdateList();
        Header.ResetDisplayedLevel();
        ShowPaidTrackState(PassCheckControl.IsQualify);
        ScrollToCurrentLevel(seconds: 0);
    }

    /// <summary>Lets medals fly from a mission to the number of the player's level.</summary>
    public void FlyMedalsToLevel(Vector3 start, UserItemData points)
    {
        if (STRItemDictionary.GetParam(points.ID) is not { } row)
            return;
        medalSpriteName = row.Sprite;
        var target = Header.LevelTxt.Transform.Parent!.Position;
        var count = MinFlyingMedals + (points.Num / PointsPerMedal);
        IconPool.StartFly(medalSpriteName, start, target, count, time: 1, 8, 24, 2, 4, Move_F: 0.1666f, k: 0.8f);
    }

    /// <summary>Updates the page, because the player may have taken rewards or bought the paid track in another window.</summary>
    public override void OnWakeup() => ShowPaidTrackState(PassCheckControl.IsQualify);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("ReturnBtn").AddClick(CloseSelf);
        Get<DynamicList>("MedalContent").InitRendererList<MedalItem, MedalReward>(rewardProvider);
        BindTab("medalTog", "MedalPart");
        BindTab("missionTog", "MissionPart");
        PassCheckControl.AddListener(ShowLevel);
        PassCheckControl.AddQualifyListener(ShowPaidTrackState);
        CallOnDestroy(() =>
        {
            PassCheckControl.RemoveListener(ShowLevel);
            PassCheckControl.AddQualifyListener(null);
            // Removes the medals that are still flying, because their target disappears with the window.
            IconPool.StopFly(medalSpriteName);
        });
    }

    private void BindTab(string tab, string part) => Get<Toggle>(tab).Changed.Add(isOn =>
    {
        Get(part).SetActive(isOn);
        if (!isOn)
            return;
        RefreshOpenTab();
        ScrollToCurrentLevel(LevelScrollSeconds);
    });

    private void ShowLevel(int level, int exp)
    {
        Header.UpdateExpAndLv(level, exp);
        RefreshOpenTab();
        ScrollToCurrentLevel(LevelScrollSeconds);
    }

    private void ShowPaidTrackState(bool isQualify)
    {
        Header.RefreshShowUI(isQualify);
        RefreshOpenTab();
    }

    private void RefreshOpenTab()
    {
        Header.RefreshBtnEnable(IsLevelTabOpen);
        if (IsLevelTabOpen)
            rewardProvider.RefreshSoft();
        else
            Cells<MedalMissionItem>("MissionScroll").Show(PassCheckControl.GetMissionLst(), static (cell, id) => cell.Show(PassCheckControl.missionDic[id]));
    }

    private void ScrollToCurrentLevel(float seconds)
    {
        if (IsLevelTabOpen && rewardProvider.datas.Count > 0)
            rewardProvider.CenteredWithIndex(Math.Min(rewardProvider.datas.Count - PassCheckControl.CurLv, rewardProvider.datas.Count - 1), seconds);
    }
}
