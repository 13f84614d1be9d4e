namespace Proj_pavik.UI.MainMenu;

/// <summary>What the stars of the campaign bring: a chapter's missions on one of the three tracks. Opened with the chapter.</summary>
public sealed class PassRewardUI : UIOrderBase
{
    // A tab and the space to the next one.
    private const int TabStep = 272;
    private const int RowStep = 256;

    private static readonly MissionMode[] Tracks = Enum.GetValues<MissionMode>();

    private readonly List<CheckItem> chapterTabs = [];
    private readonly List<MissionFinishRewardItem> rows = [];
    private Toggle[] trackTabs = [];
    private SceneObject[] trackDots = [];
    private int chapter;
    private MissionMode mode;

    public PassRewardUI()
    {
        Weight = 50;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private static PlayDataManager Progress => PlayDataManager.Instance;

    public void SetUIContent(int newChapter, MissionMode newMode)
    {
        if ((newChapter, newMode) == (chapter, mode) || ChapterDictionary.GetParam(newChapter) is not { } shown)
            return;
        (chapter, mode) = (newChapter, newMode);
        var stars = StarCollectControl.I;
        Get<Text>("Txt_StarCount").Content = $"<color=#c9e6ff>{stars.GetCurChapterStarCount(chapter)}</color>/{stars.GetChapterStarCount(chapter)}";
        chapterTabs[ChapterDictionary.GetParamList().IndexOf(shown)].toggle.IsOn = true;
        trackTabs[(int)mode].IsOn = true;
        ShowMissions(shown.Missions);
        // The first one that pays is in sight.
        var first = Math.Max(0, rows.FindIndex(static row => row.CanTake));
        Get("RewardContent").RectTransform.AnchoredPosition = new Vector2(0, first * RowStep);
    }

    public override void OnWakeup() => RefreshTrackDots();

    protected override void InitializeComponent()
    {
        trackTabs = [Get<Toggle>("Tog_normal"), Get<Toggle>("Tog_hard"), Get<Toggle>("Tog_em")];
        trackDots = [Get("Img_redNormal"), Get("Img_redHard"), Get("Img_redEm")];
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        foreach (var (track, tab) in Tracks.Zip(trackTabs))
            tab.AddClick(() => ChooseTrack(track));
        BuildChapterTabs();
        var first = Math.Max(1, GetArg<int>(0));
        if (first > 1)
            Get("Content").RectTransform.AnchoredPosition += new Vector2(-TabStep * (first - 2), 0);
        SetUIContent(first, Array.Find(Tracks, track => Progress.HasCanGetRwdByChapterWithMode(first, track)));
        RefreshTrackDots();
    }

    private void BuildChapterTabs()
    {
        var group = Get<ToggleGroup>("Content");
        foreach (var row in ChapterDictionary.GetParamList())
        {
            var tab = Get("CheckItem").Clone(group.Transform).GetComponent<CheckItem>()!;
            tab.SceneObject.SetActive(true);
            tab.SetData(row.id, LangText.GetFormat("dijizhang", row.id), row.id, group, ChooseChapter);
            chapterTabs.Add(tab);
        }
    }

    private void ChooseChapter(int id)
    {
        SetUIContent(id, mode);
        RefreshTrackDots();
    }

    private void ChooseTrack(MissionMode track)
    {
        if (track == MissionMode.Normal || HomeControl.CheckJumpUI(UIEnum.SelectMissionMode, showMessage: false))
        {
            SetUIContent(chapter, track);
            return;
        }

        trackTabs[(int)MissionMode.Normal].IsOn = true;
        var opens = JumpUICheck.OfScreen(UIEnum.SelectMissionMode)?.LevelLimit ?? 0;
        EasyFunction.ShowMessage(LangText.GetFormat("MissionModeUnlockTip", PlayDataManager.GetNumber(opens)));
    }

    private void ShowMissions(int[] missions)
    {
        while (rows.Count < missions.Length)
            rows.Add(Get("MissionFinishRewardItem").Clone(Get("RewardContent").Transform).GetComponent<MissionFinishRewardItem>()!);
        for (var i = 0; i < rows.Count; i++)
        {
            rows[i].SceneObject.SetActive(i < missions.Length);
            if (i < missions.Length)
                rows[i].InitItem(PlayDataManager.GetMissionIdByMode(missions[i], mode));
        }
    }

    private void RefreshTrackDots()
    {
        foreach (var (track, dot) in Tracks.Zip(trackDots))
            dot.SetActive(Progress.HasCanGetRwdByChapterWithMode(chapter, track));
    }
}
