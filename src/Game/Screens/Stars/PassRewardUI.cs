namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows the rewards for the stars of a chapter, on one of its three tracks. Opened with the chapter, and optionally the track and the mission to show. Without
/// a track, it shows the first one with rewards to take.
/// </summary>
public sealed class PassRewardUI : UIOrderBase
{
    // The width of a tab, with the space to the next one.
    private const int TabSpacing = 272;
    private const int RowSpacing = 256;

    private static readonly MissionMode[] Tracks = Enum.GetValues<MissionMode>();

    private Toggle[] trackTabs = [];
    private KitBadge[] trackBadges = [];
    private int chapterId;
    private MissionMode missionMode;

    public PassRewardUI()
    {
        Weight = 50;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    private Cells<CheckItem> ChapterTabs => Cells<CheckItem>("Chapters");

    public void SetUIContent(int newChapter, MissionMode newMode)
    {
        if ((newChapter, newMode) == (chapterId, missionMode) || ChapterDictionary.GetParam(newChapter) is not { } shown)
            return;
        chapterId = newChapter;
        missionMode = newMode;
        Get<LocalisedText>("Title").Key = shown.chapterName;
        Get<ChapterPlanet>("Planet").Show(shown);
        var stars = StarCollectControl.I;
        Get<Text>("Txt_StarCount").Content = $"<color=#c9e6ff>{stars.GetCurChapterStarCount(chapterId)}</color>/{stars.GetChapterStarCount(chapterId)}";
        ChapterTabs[ChapterDictionary.GetParamList().IndexOf(shown)].toggle.IsOn = true;
        trackTabs[(int)missionMode].IsOn = true;
        var rows = Cells<MissionFinishRewardItem>("RewardList");
        rows.Show(shown.Missions, (row, mission) => row.InitItem(PlayDataManager.GetMissionIdByMode(mission, missionMode)));
        // Scrolls to the first mission with a reward to take.
        ScrollToRow(rows.ToList().FindIndex(static row => row.CanClaim));
    }

    public override void OnWakeup() => RefreshTrackBadges();

    protected override void InitializeComponent()
    {
        trackTabs = [Get<Toggle>("Tog_normal"), Get<Toggle>("Tog_hard"), Get<Toggle>("Tog_em")];
        trackBadges = [Get<KitBadge>("Img_redNormal"), Get<KitBadge>("Img_redHard"), Get<KitBadge>("Img_redEm")];
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        foreach (var (track, tab) in Tracks.Zip(trackTabs))
            tab.AddClick(() => ChooseTrack(track));
        Listen(MyGlobalEventType.Reward_MissionGeted, _ => RefreshTrackBadges());
        BuildChapterTabs();
        var first = Math.Max(1, GetArg<int>(0));
        if (first > 1)
            Get<ScrollView>("Chapters").Content!.AnchoredPosition += new Vector2(-TabSpacing * (first - 2), 0);
        SetUIContent(first, GetArg<MissionMode?>(1) ?? GetInitialTrack(first));
        if (GetArg<int>(2) is > 0 and var wanted)
        {
            var missions = ChapterDictionary.GetParam(chapterId)?.Missions ?? [];
            ScrollToRow(Array.FindIndex(missions, mission => PlayDataManager.GetMissionIdByMode(mission, missionMode) == wanted));
        }

        RefreshTrackBadges();
    }

    private void ScrollToRow(int row) => Get<ScrollView>("RewardList").Content!.AnchoredPosition = new Vector2(0, Math.Max(0, row) * RowSpacing);

    private void BuildChapterTabs()
    {
        var group = Get<ScrollView>("Chapters").Content!.GetComponent<ToggleGroup>()!;
        ChapterTabs.Show(
            ChapterDictionary.GetParamList(), (tab, row) => tab.SetData(row.id, LangText.GetFormat("dijizhang", row.id), row.id, group, ChooseChapter));
    }

    private void ChooseChapter(int id)
    {
        SetUIContent(id, GetInitialTrack(id));
        RefreshTrackBadges();
    }

    // Returns the track to show for a chapter: the current one, unless only others have rewards to take. The chapter's badge counts those of all tracks.
    private MissionMode GetInitialTrack(int id)
        => Tracks.Prepend(missionMode).Where(track => PlayDataManager.HasCanGetRwdByChapterWithMode(id, track)).FirstOrDefault(missionMode);

    private void ChooseTrack(MissionMode track)
    {
        if (track == MissionMode.Normal || HomeControl.CheckJumpUI(UIEnum.SelectMissionMode, showMessage: false))
        {
            SetUIContent(chapterId, track);
            return;
        }

        trackTabs[(int)missionMode].IsOn = true;
        var opens = JumpUICheck.FindByScreen(UIEnum.SelectMissionMode)?.LevelLimit ?? 0;
        EasyFunction.ShowMessage(LangText.GetFormat("MissionModeUnlockTip", PlayDataManager.FormatMissionNumber(opens)));
    }

    private void RefreshTrackBadges()
    {
        foreach (var (track, badge) in Tracks.Zip(trackBadges))
            badge.Show(PlayDataManager.CountClaimableMissionsByTrack(chapterId, track));
    }
}
