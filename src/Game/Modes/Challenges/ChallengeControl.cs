using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The battles beside the campaign: bosses, endless levels and the infinity mode, what they pay, and the ways to their windows.</summary>
public sealed partial class ChallengeControl : RichControlBase<ChallengeControl>
{
    private const int Week = 604_800;
    private const string MapTemplate = "Item/MapParent";

    private SceneObject? endlessMap;
    private bool isMapShown;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static PlayDataControl Progress => PlayDataControl.I;

    private static DailyDataControl Today => DailyDataControl.I;

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CD_SendRankRwd, _ => SendRankRwd());
        // The mission that opens the newer ladder may have been won just now.
        RegListener(MyGlobalEventType.EnterHome, _ => EndlessRewardsMail());
        SwitchListener(true);
        ChallengeDeveloperCommands.Register();
    }

    public override void InitAfterLogin()
    {
        EndlessRewardsMail();
        if (GetCurBossID() == 0)
            Progress.SetData(StrConst.LastBossSelect, FirstBoss);
        if (!CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_SendRankRwd))
        {
            SendRankRwd();
            CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_SendRankRwd, CountdownManager.GetNextRefreshIntegralDate(EndOfWeek), MyGlobalEventType.CD_SendRankRwd, [], Week);
        }

        ClearMap();
        LoadBoxes();
        // It has not heard of what was won offline.
        TellLeaderboard();
    }

    public override void StopControl() => ClearMap();

    public void EnterChallengeUI()
    {
        if (Windows.GetUI<ChallengeUI>() is null)
            Windows.Show<ChallengeUI>(true);
    }

    /// <param name="item">What the player looks for there; 0 for nothing.</param>
    public void EnterBossMainUI(int item = 0)
    {
        if (item > 0)
            ChooseFirstWin(item);
        if (!BossInfoDictionary.Contain(GetCurBossID()))
        {
            RefreshBoss();
            Progress.SetData(StrConst.LastBossSelect, Progress.GetData(StrConst.CurBossID));
        }

        Windows.Show<BossMainUI>();
    }

    /// <summary>The rewards of the bosses, over their window.</summary>
    public void EnterBossReward() => UpdateManager.Instance.StartRoutine(OpenBossRewards());

    /// <param name="autoStart">Prepares the next level at once.</param>
    public void EnterEndlessMainUI(bool autoStart = false)
    {
        PutUpMap();
        if (Windows.GetUI<EndlessModeMainUI>() is null)
            Windows.Show<EndlessModeMainUI>(autoStart);
    }

    /// <summary>Readies the map of the endless lane, which is seen as long as the lane's window is open.</summary>
    public void PutUpMap()
    {
        if (isMapShown)
            return;
        isMapShown = true;
        AssetLoader.Instance.AsyncLoadPrefab(MapTemplate, template =>
        {
            // The player may have left by then.
            if (isMapShown && template is not null)
                endlessMap = template.Clone();
        });
    }

    /// <param name="mode">0 for the endless levels, 1 for bosses, 2 for exploring, 3 for resources.</param>
    public void OpenRwdUI(int mode) => Windows.Show<ChallengeRewardUI>(mode);

    public void EnterResourceUI() => Windows.Show<ResourceChallengeUI>();

    /// <summary>The map of the present voyage; once the first one has come far enough, the choice of voyages goes before.</summary>
    /// <param name="isFromHome">Leads to the map in any case.</param>
    public void EnterExploreMainUI(bool isFromHome)
    {
        if (isFromHome || ExploreSystemControl.DataFacade.GetProgress(ExploreDataManager.FirstChapter) < ConfigMgr.Instance.constSettingConfig.ExSwitchProgress)
            Windows.Show<ExploreUI>();
        else
            Windows.Show<ExploreMainUI>();
    }

    /// <summary>Takes the map of the endless lane away.</summary>
    public void ClearMap()
    {
        // At once, or it would still hear of a window that opens in the same frame.
        if (endlessMap.IsAlive())
            endlessMap.DestroyNow();
        (endlessMap, isMapShown) = (null, false);
    }

    /// <summary>Exploring puts its map up itself.</summary>
    public void ClearExploreMap() { }

    private System.Collections.IEnumerator OpenBossRewards()
    {
        EnterBossMainUI();
        while (Windows.GetUI<BossMainUI>() is { isInstance: false })
            yield return null;
        if (Windows.GetUI<BossMainUI>() is not null)
            OpenRwdUI(1);
    }
}
