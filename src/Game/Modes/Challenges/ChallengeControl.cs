using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The battles beside the campaign: bosses, endless levels and the infinity mode, with their rewards and their windows.</summary>
public sealed partial class ChallengeControl : RichControlBase<ChallengeControl>
{
    private const int SecondsPerWeek = 604_800;
    private const string EndlessMapTemplatePath = "Item/MapParent";

    private SceneObject? endlessMap;
    private bool isEndlessMapShown;

    private static UIModule UiModule => FerroxEntry.GetModule<UIModule>();

    private static PlayDataControl PlayData => PlayDataControl.I;

    private static DailyDataControl DailyData => DailyDataControl.I;

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.CD_SendRankRwd, _ => SendRankRwd());
        // The player may come home from the mission that opens the newer ladder. Then, the remaining rewards of the endless levels are due.
        RegListener(MyGlobalEventType.EnterHome, _ => EndlessRewardsMail());
        SwitchListener(true);
        ChallengeDeveloperCommands.Register();
    }

    public override void InitAfterLogin()
    {
        EndlessRewardsMail();
        if (GetCurBossID() == 0)
            PlayData.SetData(StrConst.LastBossSelect, FirstBossId);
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
        if (UiModule.GetUI<ChallengeUI>() is null)
            UiModule.Show<ChallengeUI>(true);
    }

    /// <param name="item">The item that the player wants to win from a boss; 0 for none.</param>
    public void EnterBossMainUI(int item = 0)
    {
        if (item > 0)
            SelectUnbeatenBoss(item);
        if (!BossInfoDictionary.Contain(GetCurBossID()))
        {
            RefreshBoss();
            PlayData.SetData(StrConst.LastBossSelect, PlayData.GetData(StrConst.CurBossID));
        }

        UiModule.Show<BossMainUI>();
    }

    /// <summary>Opens the window of the bosses, and their rewards in front of it.</summary>
    public void EnterBossReward() => UpdateManager.Instance.StartRoutine(OpenBossRewards());

    /// <param name="autoStart">Whether the next level is prepared at once.</param>
    public void EnterEndlessMainUI(bool autoStart = false)
    {
        ShowEndlessMap();
        if (UiModule.GetUI<EndlessModeMainUI>() is null)
            UiModule.Show<EndlessModeMainUI>(autoStart);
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
    public void OpenRwdUI(int mode) => UiModule.Show<ChallengeRewardUI>(mode);

    public void EnterResourceUI() => UiModule.Show<ResourceChallengeUI>();

    /// <summary>Opens the map of the present voyage. When the player has come far enough in the first voyage, opens the choice of voyages instead.</summary>
    /// <param name="isFromHome">Whether to open the map in any case.</param>
    public void EnterExploreMainUI(bool isFromHome)
    {
        if (isFromHome
            || ExploreSystemControl.DataFacade.GetProgress(ExploreDataManager.FirstChapterId) < ConfigMgr.Instance.constSettingConfig.ExSwitchProgress)
            UiModule.Show<ExploreUI>();
        else
            UiModule.Show<ExploreMainUI>();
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
        while (UiModule.GetUI<BossMainUI>() is { isInstance: false })
            yield return null;
        if (UiModule.GetUI<BossMainUI>() is not null)
            OpenRwdUI(1);
    }
}
