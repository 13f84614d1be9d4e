/*
 * Keeps a row of faces, a strip of pages and three difficulty toggles in step with one selected
 * boss. The arrows, the faces and the end of a drag lead to SelectBoss, which stores the boss in
 * ChallengeControl, moves the strip and redraws through RefreshBossMainUI. A toggle leads to
 * SelectDifficulty, which redraws only the rewards and the buttons. The degree itself lives in
 * ChallengeControl, not here, and has to be stored there before anything is drawn. Fight saves the
 * selection, enters the battle and closes the window.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player chooses a boss and a degree of difficulty for another fight, and sees the rewards of a win.</summary>
public sealed class BossMainUI : UIOrderBase
{
    private const int OpeningSoundId = 2031;
    private const int BossChallengeMode = 1;
    /// <summary>
    /// The degree is coded into the stage id: boss 7 at degree 2 is stage 7 + 2 × 10000 = 20007.
    /// BossFace builds its keys with the same step, so both values must agree.
    /// </summary>
    private const int StageIdsPerDifficulty = 10000;
    private const int MaxStars = 5;
    /// <summary>
    /// Must equal the distance between two pages, because the position of the strip and the index
    /// of a boss are computed from each other with it.
    /// </summary>
    private const float PageWidth = 948;

    /// <summary>
    /// The position in this array is the degree. The names also serve as prefixes for the lock
    /// outlets, which exist here only for degrees 1 and 2.
    /// </summary>
    private static readonly string[] DifficultyOutletNames = ["Normal", "Hard", "Hell"];

    private List<BossInfo> bossList = [];
    private int currentIndex;
    /// <summary>
    /// Written by UpdateTriesAndButtons and read on a click, so that method must run after each
    /// change of the number of tries.
    /// </summary>
    private bool hasFreeChallenge;

    public BossMainUI() => Weight = 1;

    private static ChallengeControl Challenge => ChallengeControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static ShipShowData? Ship => PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1);

    private BossInfo Boss => bossList[currentIndex];

    private Cells<BossFace> Faces => Cells<BossFace>("Faces");

    private Cells<LargeDrawing> Pages => Cells<LargeDrawing>("ScrollView");

    private bool IsBossUnlocked => PlayDataManager.Instance.CheckPassWithUnlock(Boss.missionID, showMessage: false);

    /// <summary>Shows the selected boss and degree, the rewards of a win, and how many fights the player has left today.</summary>
    public void RefreshBossMainUI()
    {
        if (Challenge.CurBossInfo is null)
            return;
        // Lowers a degree that this boss does not offer yet: with degree 2 selected and 1 as the
        // highest unlocked, it becomes 1. A locked boss gets 0. The toggle, the rewards and the
        // buttons below depend on this value.
        Challenge.CurSelectDegree = IsBossUnlocked ? Math.Min(Challenge.CurSelectDegree, Challenge.GetMaxUnlockedDegree(Boss.id)) : 0;
        Get<LocalisedText>("img_bossName").Key = Boss.bossName;
        Get<KitMarkRow>("BossStarPanel").Show(Boss.star, MaxStars);
        Get<Toggle>(DifficultyOutletNames[Challenge.CurSelectDegree]).IsOn = true;
        for (var degree = 1; degree < DifficultyOutletNames.Length; degree++)
            Get($"{DifficultyOutletNames[degree]}Lock").SetActive(!CanFight(degree));
        foreach (var (face, boss) in Faces.Zip(bossList))
            face.Show(boss, isChosen: boss == Boss);
        ShowDifficultyRewards();
        ShowShip();
        UpdateTriesAndButtons();
    }

    public override void OnWakeup()
    {
        Get("btn_bossReward").SetActive(Challenge.GetBossRwdIDLst().Count > 0);
        RefreshBossMainUI();
    }

    /// <summary>
    /// Faces and pages are filled from the same sorted list, so one index is valid for all three.
    /// If the current boss is not in the list, FindIndex gives -1, and Math.Max turns it into the
    /// first boss. The saved degree may be too high for the boss; RefreshBossMainUI lowers it.
    /// </summary>
    protected override void InitializeComponent()
    {
        bossList = [.. BossInfoDictionary.GetParamList().OrderBy(static boss => boss.missionID)];
        Faces.Show(bossList.Index(), (face, boss) => face.GetComponent<Button>()!.Clicked.AddRemoveListener(() => SelectBoss(boss.Index)));
        Pages.Show(bossList, static (page, _) => page.Show(""));
        currentIndex = Math.Max(0, bossList.FindIndex(static boss => boss.id == Challenge.GetCurBossID()));
        Challenge.CurSelectDegree = PlayDataControl.I.GetData(StrConst.LastBossDegree);
    }

    protected override void Awake()
    {
        Get<Button>("btn_book").AddClick(static () => UIModule.Show<BossBookUI>());
        Get<Button>("btn_rule").AddClick(static () => UIModule.Show<ChallengeRuleUI>());
        Get<Button>("btn_bossReward").AddClick(static () => Challenge.OpenRwdUI((int)ChallengeUI.ChallengeMode.Boss));
        Get<Button>("btn_return").AddClick(GoBack);
        Get<Button>("btn_challenge").AddClick(OnChallengeClick);
        Get<BtnVideo>("btn_adChallenge").newAddVideoPlayCallBack(OnAdChallengeResult);
        Get<Button>("btnSwitchFriend").AddClick(static () => UIModule.Show<SwitchShipUI>(true));
        Get<Button>("Btn_Next").AddClick(() => SelectBoss((currentIndex + 1) % bossList.Count));
        // Adding the count before subtracting 1 avoids a negative remainder: with 5 bosses, index
        // 0 leads to (0 + 5 - 1) % 5 = 4.
        Get<Button>("Btn_Pre").AddClick(() => SelectBoss((currentIndex + bossList.Count - 1) % bossList.Count));
        for (var degree = 0; degree < DifficultyOutletNames.Length; degree++)
        {
            // Each handler needs its own copy. The loop variable is shared by the lambdas, so
            // without the copy every toggle would pass 3, its value after the loop.
            var chosen = degree;
            Get<Toggle>(DifficultyOutletNames[degree]).AddClick(() => SelectDifficulty(chosen));
        }

        Get<ScrollViewDragHandle>("ScrollView").AddListener(null, null, OnScrollDragEnd);
        Listen(MyGlobalEventType.OnChooseShipConfirm, _ => ShowShip());
        SelectBoss(currentIndex);
        Get("btn_bossReward").SetActive(Challenge.GetBossRwdIDLst().Count > 0);
        AutoSound.PlaySound(OpeningSoundId);
        base.Awake();
    }

    private static void GoBack()
    {
        UIModule.Close<BossMainUI>();
        UIModule.Show<ChallengeUI>(false);
    }

    private void OnScrollDragEnd()
    {
        // The strip moves left as the index grows, hence the minus sign. At x = -1990 the result
        // is about 2.1, so page 2 is chosen. A pull beyond the first page, such as x = 500, rounds
        // to -1 and is clamped to 0.
        var dragged = -Get("Content").RectTransform.AnchoredPosition.X / PageWidth;
        SelectBoss(Math.Clamp((int)MathF.Round(dragged), 0, bossList.Count - 1));
    }

    private void SelectBoss(int place)
    {
        currentIndex = place;
        Challenge.CurBossInfo = Boss;
        // Movement left over from a drag would carry the strip away from the position set next.
        Get<ScrollView>("ScrollView").Velocity = Vector2.Zero;
        Get("Content").RectTransform.AnchoredPosition = new Vector2(-PageWidth * place, 0);
        // Only the page of the selected boss and the pages beside it can be seen, even while the player drags, so the other pages need no drawing.
        for (var i = 0; i < Pages.Count; i++)
            if (Math.Abs(i - place) <= 1)
                ShowBossPage(i);
            else
                Pages[i].Show("");
        RefreshBossMainUI();
    }

    private void ShowBossPage(int place)
    {
        var boss = bossList[place];
        Pages[place].ShowBoss(boss, PlayDataManager.Instance.CheckPassWithUnlock(boss.missionID, showMessage: false));
    }

    private void SelectDifficulty(int degree)
    {
        if (degree == Challenge.CurSelectDegree)
            return;
        Challenge.CurSelectDegree = degree;
        ShowDifficultyRewards();
        UpdateTriesAndButtons();
    }

    private bool CanFight(int degree) => IsBossUnlocked && Challenge.GetMaxUnlockedDegree(Boss.id) >= degree;

    private void ShowDifficultyRewards()
    {
        // The preview is picked by Challenge.CurSelectDegree, so callers store the degree first.
        // If there is no matching entry, an empty list text is parsed.
        var isFirst = Challenge.CheckBossFirstKill();
        var rewardList = isFirst
            ? Challenge.GetBossFirstKill()?.rewardLst.FirstOrDefault()
            : Boss.RewardPreview.ElementAtOrDefault(Challenge.CurSelectDegree);
        Cells<BoxRewardItem>("trans_rewards").Show(ItemDropHelper.ParseRewardList(rewardList ?? ""), static (cell, reward) =>
        {
            // The minimum and the maximum go through the same conversion, so that both ends of the
            // range fit what the player is shown. The code relies on getting two entries back in
            // the same order.
            var counts = VideoGifts.GetDisplayedRewards([new(reward.ID, reward.Min), new(reward.ID, reward.Max)]);
            cell.SetData(counts[1], showName: false);
            // The count is random, so its range is shown.
            if (reward.Min != reward.Max)
                cell.SetNumText($"{counts[0].Num}~{counts[1].Num}");
        });
        Get<LocalisedText>("Txt_RewardPart").Key = isFirst ? "FirstKillReward" : "challengeReward";
    }

    private void ShowShip()
    {
        Get("img_ship").SetActive(Ship is not null);
        if (Ship is { } ship)
            Get<Image>("img_ship").SetSpriteAuto(PlayerShipControl.I.GetShipSprite(ship));
    }

    private void UpdateTriesAndButtons()
    {
        var count = Challenge.GetRemainChallengeCount(BossChallengeMode);
        Get<Text>("txt_remainCount").Content = LangText.GetFormat("lastFreeCount", count);
        hasFreeChallenge = count > 0;
        var canFight = CanFight(Challenge.CurSelectDegree);
        var video = Get<BtnVideo>("btn_adChallenge");
        // If the player has no ship for the battle, the video would be watched for nothing.
        video.UpdateVisibility(canFight && !hasFreeChallenge && Ship is not null && DailyDataControl.GetData(StrConst.DailyADChallengeBossCount) > 0);
        var button = Get<KitButton>("btn_challenge");
        // Exactly one of the two buttons is visible, so the video's visibility must be settled
        // first. With no tries and no videos left, the plain button remains, and a click on it
        // explains why there is no fight.
        button.SceneObject.SetActive(!video.SceneObject.ActiveSelf);
        if (canFight)
            button.UnlockAndSetLook(hasFreeChallenge ? ButtonLook.Go : ButtonLook.Plain);
        else
            button.Lock(GetLockReason());
    }

    private string GetLockReason()
    {
        // A locked boss is named as the reason before the degree, because no degree can be fought
        // until its mission is passed.
        if (!IsBossUnlocked)
            return LangText.GetFormat("xuyaotongguan", PlayDataManager.FormatMissionNumber(Boss.missionID));
        return LangText.GetText(Challenge.CurSelectDegree == 1 ? "Bossbattle_hardmode_discription" : "Bossbattle_hellmode_discription");
    }

    private void OnChallengeClick()
    {
        if (!CanFight(Challenge.CurSelectDegree))
        {
            EasyFunction.ShowMessage(GetLockReason());
            return;
        }

        if (!PlayerShipControl.I.IsCanFight())
            return;
        if (hasFreeChallenge)
            Fight();
        else
            EasyFunction.ShowMessage(LangText.GetText("tiaozhancishuyongjin"));
    }

    // The video adds one try for today. The battle uses it up only if the player wins, as with any other try.
    private void OnAdChallengeResult(bool isWatched)
    {
        // ConsumeData comes last in the condition, so that a video that was not watched, or a
        // window already disposed, uses up none of today's videos.
        if (!isWatched || m_isDispose || !DailyDataControl.ConsumeData(StrConst.DailyADChallengeBossCount))
            return;
        DailyDataControl.AddData(StrConst.DailyChallengeCount + BossChallengeMode, 1);
        Fight();
    }

    private void Fight()
    {
        Challenge.SaveBossData();
        HomeControl.I.EnterBattle(Boss.id + Challenge.CurSelectDegree * StageIdsPerDifficulty, [], BattleMode.BossChallenge);
        CloseSelf();
    }
}
