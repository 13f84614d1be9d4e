/*
 * Awake reads the current level and sends it with SwitchEndlessMode, which makes MapController
 * show the map. Selecting a lamp comes back as a ChangeLevel message, and the window then redraws
 * the rewards and works out lockReason for that level. The challenge button relies on that reason:
 * it opens the battle preparation only if the text is empty, and otherwise shows it as a message.
 * The current level is read once, in Awake, while the viewed level follows the selection.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window over the map of the endless lane: shows the rewards of the selected level, and starts the next one.
/// Opened with whether to prepare the next level at once (bool).
/// </summary>
public sealed class EndlessModeMainUI : UIOrderBase
{
    private const int EndlessLevelIdBase = 200_000;
    private const int FirstLevelId = 200_001;
    private const int SelectionSoundId = 2019;
    private const int PassedState = 2;

    private RewardStrip rewardStrip = null!;
    private int currentLevel;
    /// <summary>
    /// -1 means that no lamp has been selected yet; the first ChangeLevel message replaces it with
    /// the current level.
    /// </summary>
    private int viewedLevel = -1;
    /// <summary>
    /// Empty means that the viewed level can be started. RefreshChallenge must run before
    /// OnChallengeClick reads this.
    /// </summary>
    private string lockReason = "";
    private bool autoStart;

    public EndlessModeMainUI() => Weight = 1;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    public override void CloseSelf()
    {
        UIOrderManager.Instance.Remove(this);
        base.CloseSelf();
    }

    /// <summary>
    /// Rewards may have been claimed while another window was open, so the button is checked again.
    /// </summary>
    public override void OnWakeup() => HideRewardButtonIfNothingToClaim();

    /// <summary>
    /// Sent without a level, the same event that showed the map now hides it.
    /// </summary>
    protected override void CloseBefore() => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchEndlessMode);

    protected override void InitializeComponent()
        => rewardStrip = new RewardStrip(Get<SortRwdByHorizontal>("trans_rewards"), new Vector2(149, -28), scale: 0.8f, spacing: 25, direction: -1);

    protected override void Awake()
    {
        DailyDataControl.I.SetData(StrConst.EndlessRedDotHasShow, 1);
        Get<Button>("btn_return").AddClick(OnReturnClick);
        Get<Button>("btn_rule").AddClick(static () => UIModule.Show<EndlessRuleUI>());
        Get<Button>("btn_challengeReward").AddClick(static () => ChallengeControl.I.OpenRwdUI((int)ChallengeUI.ChallengeMode.Endless));
        Get<Button>("btn_challenge").AddClick(OnChallengeClick);
        Get<Button>("btn_rank").AddClick(OnRankClick);
        Listen(StrConst.ChangeLevel, OnChangeLevel);
        autoStart = GetArg<bool>(0);
        currentLevel = PlayDataManager.GetRealCurEndlissLevelID();
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchEndlessMode, currentLevel);
        RefreshAll();
        ChallengeControl.I.CheckRankRwd();
        base.Awake();
    }

    private void RefreshAll()
    {
        HideRewardButtonIfNothingToClaim();
        Get<Text>("Burning").Content = LangText.GetFormat(
            "EndlessLane_Burning", PlayDataManager.GetTotalPassLevelCount(), EndlessLevelDictionary.GetParamList().Count);
        ShowLevelRewards(currentLevel);
        RefreshChallenge(currentLevel);
        // Runs after RefreshChallenge, because the automatic click below needs an up-to-date
        // lockReason. After the last level there is nothing to start.
        if (!autoStart || !EndlessLevelDictionary.Contain(currentLevel))
            return;
        OnChallengeClick();
        // Cleared only after the click, which hands the flag on to FightPrepareUI. Later clicks by
        // the player then pass false.
        autoStart = false;
    }

    private void HideRewardButtonIfNothingToClaim()
    {
        if (ChallengeControl.I.GetEndlessUnGetedRwdIDLst().Count == 0)
            Get("btn_challengeReward").SetActive(false);
    }

    // Once the player has won the last level, no next level exists, so the window still shows the rewards of the last one.
    private void ShowLevelRewards(int level)
    {
        var shown = EndlessLevelDictionary.Contain(level) ? level : level - 1;
        // The remainder is the number the player sees: 200,012 becomes 12.
        Get<Text>("LevelName").Content = LangText.GetFormat("EndlessLane_Level", shown % EndlessLevelIdBase);
        rewardStrip.Show(EndlessLevelDictionary.GetParam(shown)?.rewardLst ?? []);
    }

    private void RefreshChallenge(int level)
    {
        // Depends on the current level, not the selected one, so looking at other lamps doesn't
        // change it.
        Get("txt_remainCount").SetActive(EndlessLevelDictionary.Contain(currentLevel));
        lockReason = GetLockReason(level);
        if (lockReason.Length == 0)
            Get<KitButton>("btn_challenge").UnlockAndSetLook(ButtonLook.Go);
        else
            Get<KitButton>("btn_challenge").Lock(lockReason);
    }

    // Returns why the player can't start the level, or an empty text if nothing prevents it.
    private string GetLockReason(int level)
    {
        // Comes first because no level can be started once the current id is missing from the
        // dictionary, whichever lamp is selected.
        if (!EndlessLevelDictionary.Contain(currentLevel))
            return LangText.GetText("EndlessLane_AllBurn");
        if (level < currentLevel)
            return LangText.GetText("EndlessLane_Burns");
        // With 200,013 as the current level, 200,010 is refused above as already won, 200,020 is
        // refused here with a text naming level 13, and 200,013 itself gives the empty text.
        return level > currentLevel ? LangText.GetFormat("EndlessLane_Dark", currentLevel % EndlessLevelIdBase) : "";
    }

    private void OnChangeLevel(object?[]? args)
    {
        if (args is not [int level, ..])
            return;
        // The window opens on the current level, so a first tap on that lamp counts as no change
        // and redraws nothing.
        if (viewedLevel == -1)
            viewedLevel = currentLevel;
        if (level != viewedLevel)
        {
            viewedLevel = level;
            ShowLevelRewards(level);
            RefreshChallenge(level);
        }

        // Outside the check, so tapping the same lamp again still makes a sound.
        AutoSound.PlaySound(SelectionSoundId);
    }

    private void OnReturnClick()
    {
        CloseSelf();
        RedDotCtr.I.NotifyAll(RedDotType.Endless_PlayTime);
        UIModule.Show<ChallengeUI>(false);
    }

    private void OnChallengeClick()
    {
        // Checked before lockReason, so the click gives its own message here instead of the text
        // on the locked button. Past this point an empty reason means that the viewed level is the
        // current one, which is why currentLevel can be passed on.
        if (!EndlessLevelDictionary.Contain(currentLevel))
            EasyFunction.ShowMessage(LangText.GetText("alreadyMaxLevel"));
        else if (lockReason.Length == 0)
            UIModule.Show<FightPrepareUI>(BattleMode.Interminable, currentLevel, autoStart);
        else
            EasyFunction.ShowMessage(lockReason);
    }

    private static void OnRankClick()
    {
        // The same condition under which ChallengeRankUI sends its query, so the window doesn't
        // open without asking for a ranking.
        if (PlayDataManager.GetEndlessLevelState(FirstLevelId) < PassedState)
            EasyFunction.ShowMessage(LangText.GetText("waitToReach1Level"));
        else
            UIModule.Show<ChallengeRankUI>();
    }
}
