/*
 * Connects each menu button with a mode, shows which modes are locked, and writes the current
 * progress beside them. The Entries table drives both the click handlers and the lock display,
 * while EnterMode decides what a click opens. Awake sets up everything once. When the window
 * sleeps it is only hidden, and OnWakeup shows it again and repeats RefreshChallenges, since
 * tries, levels and fuel may have changed in the meantime.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The menu that leads to the endless lane or the ladder, to bosses, voyages and resource challenges.</summary>
public sealed class ChallengeUI : UIOrderBase
{
    private const int BossChallengeMode = 1;

    /// <summary>
    /// Button and Reason are outlet names in the window: the button itself, and the text that tells
    /// why the screen is locked. A new entry also needs a case in EnterMode, or its button does
    /// nothing.
    /// </summary>
    private static readonly (ChallengeMode Mode, UIEnum Screen, string Button, string Reason)[] Entries =
    [
        (ChallengeMode.Resource, UIEnum.ResourceChallengeUI, "btn_rs", "Txt_rs"), (ChallengeMode.Endless, UIEnum.EndlessMainUI, "btn_endless", "Txt_endless"),
        (ChallengeMode.Boss, UIEnum.BossMainUI, "btn_boss", "Txt_Boss"), (ChallengeMode.Explore, UIEnum.ExploreUI, "btn_explore", "Txt_Explore"),
    ];

    public ChallengeUI()
    {
        Weight = 1;
        InitUIShowState(UIShowState.ShowAll, UIShowState.Show0);
    }

    /// <summary>The entries of this menu. <see cref="ChallengeRewardUI"/> is opened with one of them, too.</summary>
    public enum ChallengeMode
    {
        /// <summary>
        /// The values travel as int: BossMainUI casts Boss for OpenRwdUI, and ChallengeRewardUI
        /// casts its argument back to this type.
        /// </summary>
        Endless = 0,
        Boss = 1,
        Explore = 2,
        Resource = 3,
        None = 4,
    }

    public override void OnSleep(int weight) => gameObject.SetActive(false);

    public override void OnWakeup()
    {
        gameObject.SetActive(true);
        RefreshChallenges();
    }

    protected override void Awake()
    {
        // A foreach loop gives each handler its own mode, so no copy is needed here.
        foreach (var (mode, _, button, _) in Entries)
            Get<Button>(button).AddClick(() => EnterMode(mode));
        Get<Button>("BossGo").AddClick(() => EnterMode(ChallengeMode.Boss));
        RefreshEntryLocks();
        RefreshChallenges();
        base.Awake();
    }

    private static bool IsScreenUnlocked(UIEnum screen) => PlayDataManager.Instance.CheckPassWithUnlock(screen, showMessage: false);

    private void RefreshEntryLocks()
    {
        foreach (var (_, screen, button, reason) in Entries)
        {
            Get<ShowOrHide>(button).SetState(HomeControl.CheckJumpUI(screen, showMessage: false));
            Get<Text>(reason).Content = HomeScreens.GetLockReason(screen);
        }
    }

    private void RefreshChallenges()
    {
        var challenges = ChallengeControl.I;
        // If the current id has no entry in the table, the picture and the name stay as they are.
        if (BossInfoDictionary.GetParam(challenges.GetCurBossID()) is { } boss)
        {
            Get<LargeDrawing>("BossImg").ShowBoss(boss);
            Get<LocalisedText>("BossName").Key = boss.bossName;
        }

        var hunts = challenges.GetRemainChallengeCount(BossChallengeMode);
        Get<Text>("BossNote").Content = LangText.GetFormat("lastFreeCount", hunts);
        // Without tries left, only the look changes. The button still opens the window of the
        // bosses, where a video may give another try.
        Get<KitButton>("BossGo").UnlockAndSetLook(hunts > 0 ? ButtonLook.Go : ButtonLook.Plain);
        // Once the ladder is open, it replaces the endless lane. While neither is open, the lane is shown.
        var hasLadder = !ChallengeControl.IsEndlessAvailable && IsScreenUnlocked(UIEnum.EndlessMainUI);
        Get<LocalisedText>("EndlessName").Key = hasLadder ? "Mission_ladder" : "Mission_endless";
        // Both texts show the current level and the number of levels, but each comes from the
        // table of its own mode.
        Get<Text>("EndlessNote").Content = hasLadder
            ? LangText.GetFormat("Challenges_Level", NewInfinityControl.I.GetNICurLevel(), NewInfinityConfigDictionary.GetParamList().Count)
            : LangText.GetFormat("Challenges_Level", challenges.GetEndlessLevelIndex(), EndlessLevelDictionary.GetParamList().Count);
        Get<Text>("ExploreNote").Content = LangText.GetFormat(
            "Challenges_Fuel", Utils_String.GetNumber(ExploreSystemControl.DataFacade.Fuel), UserIdentityManager.GetData(IdentityValueKind.FuelMax));
        Get<Text>("ResourceNote").Content = LangText.GetFormat("Challenges_Runs", ResourceChallengeControl.I.CountRemainingAttempts());
    }

    private void EnterMode(ChallengeMode mode)
    {
        // Each case repeats the unlock check, so a click on a locked mode, or the mode None,
        // matches nothing and has no effect. For Endless, the lane is tested before the ladder,
        // which matches the choice of texts in RefreshChallenges. The ladder and Explore leave
        // this menu open; the others close it.
        switch (mode)
        {
            case ChallengeMode.Endless when ChallengeControl.IsEndlessAvailable:
                ChallengeControl.I.EnterEndlessMainUI();
                CloseSelf();
                break;
            case ChallengeMode.Endless when IsScreenUnlocked(UIEnum.EndlessMainUI):
                UIModule.Show<NIMissionUI>();
                break;
            case ChallengeMode.Boss when IsScreenUnlocked(UIEnum.BossMainUI):
                ChallengeControl.I.EnterBossMainUI();
                CloseSelf();
                break;
            case ChallengeMode.Explore when IsScreenUnlocked(UIEnum.ExploreUI):
                ChallengeControl.I.EnterExploreMainUI(isFromHome: false);
                break;
            case ChallengeMode.Resource when IsScreenUnlocked(UIEnum.ResourceChallengeUI):
                ChallengeControl.I.EnterResourceUI();
                CloseSelf();
                break;
        }
    }
}
