using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The battles beside the campaign: bosses, endless levels and the infinity mode, with their rewards and their windows.</summary>
public sealed partial class ChallengeControl : RichControlBase<ChallengeControl>
{
    private const int SecondsPerWeek = 604_800;
    private const string EndlessMapTemplatePath = "Item/MapParent";

    private SceneObject? endlessMap;
    private bool isEndlessMapShown;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CD_SendRankRwd, _ => SendRankRwd());
        // The player may come home from the mission that opens the ladder. Then, the remaining rewards of the endless levels are due.
        RegListener(MyGlobalEventType.EnterHome, _ => EndlessRewardsMail());
        SwitchListener(true);
        ChallengeDeveloperCommands.Register();
    }

    public override void InitAfterLogin()
    {
        EndlessRewardsMail();
        if (GetCurBossID() == 0)
            PlayDataControl.SetData(StrConst.LastBossSelect, FirstBossId);
        if (!CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_SendRankRwd))
        {
            SendRankRwd();
            var end = CountdownManager.GetNextRefreshIntegralDate(EndOfWeek);
            CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_SendRankRwd, end, MyGlobalEventType.CD_SendRankRwd, [], SecondsPerWeek);
        }

        ClearMap();
        LoadBoxes();
        // The player may have won levels offline, of which the leaderboard does not know yet.
        SubmitToLeaderboard();
    }

    public override void StopControl() => ClearMap();

    public void EnterChallengeUI()
    {
        if (UIModule.GetUI<ChallengeUI>() is null)
            UIModule.Show<ChallengeUI>(true);
    }

    /// <param name="item">The item that the player wants to win from a boss; 0 for none.</param>
    public void EnterBossMainUI(int item = 0)
    {
        if (item > 0)
            SelectUnbeatenBoss(item);
        if (!BossInfoDictionary.Contain(GetCurBossID()))
        {
            RefreshBoss();
            PlayDataControl.SetData(StrConst.LastBossSelect, PlayDataControl.GetData(StrConst.CurBossID));
        }

        UIModule.Show<BossMainUI>();
    }

    /// <summary>Opens the window of the bosses, and their rewards in front of it.</summary>
    public void EnterBossReward() => UpdateManager.Instance.StartRoutine(OpenBossRewards());

    /// <param name="autoStart">Whether the next level is prepared at once.</param>
    public void EnterEndlessMainUI(bool autoStart = false)
    {
        ShowEndlessMap();
        if (UIModule.GetUI<EndlessModeMainUI>() is null)
            UIModule.Show<EndlessModeMainUI>(autoStart);
    }

    /// <summary>Shows the map of the endless levels, which stays as long as their window is open.</summary>
    public void ShowEndlessMap()
    {
        if (isEndlessMapShown)
            return;
        isEndlessMapShown = true;
        AssetLoader.Instance.AsyncLoadPrefab(EndlessMapTemplatePath, template =>
        {
            // The player may have left while the map was being loaded.
            if (isEndlessMapShown && template is not null)
                endlessMap = template.Clone();
        });
    }

    /// <param name="mode">0 for the endless levels, 1 for bosses, 2 for exploring, 3 for resources.</param>
    public void OpenRwdUI(int mode) => UIModule.Show<ChallengeRewardUI>(mode);

    public void EnterResourceUI() => UIModule.Show<ResourceChallengeUI>();

    /// <summary>Opens the map of the present voyage. When the player has come far enough in the first voyage, opens the choice of voyages instead.</summary>
    /// <param name="isFromHome">Whether to open the map in any case.</param>
    public void EnterExploreMainUI(bool isFromHome)
    {
        if (isFromHome
            || ExploreSystemControl.DataFacade.GetProgress(ExploreDataManager.FirstChapterId) < ConfigMgr.Instance.constSettingConfig.ExSwitchProgress)
            UIModule.Show<ExploreUI>();
        else
            UIModule.Show<ExploreMainUI>();
    }

    /// <summary>Removes the map of the endless levels.</summary>
    public void ClearMap()
    {
        // Destroys the map at once. Otherwise the map would still react to a window that opens in the same frame.
        if (endlessMap.IsAlive())
            endlessMap.DestroyNow();
        endlessMap = null;
        isEndlessMapShown = false;
    }

    /// <summary>Does nothing, because voyages manage their map by themselves.</summary>
    public void ClearExploreMap() { }

    private System.Collections.IEnumerator OpenBossRewards()
    {
        EnterBossMainUI();
        while (UIModule.GetUI<BossMainUI>() is { isInstance: false })
            yield return null;
        if (UIModule.GetUI<BossMainUI>() is not null)
            OpenRwdUI(1);
    }
}
