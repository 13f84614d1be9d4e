namespace Proj_pavik.UI.MainMenu;

/// <summary>The newer ladder: ten of its levels as planets above each other, and the black hole that leads to the next ten.</summary>
public sealed class NIMissionUI : UIOrderBase
{
    private const float LevelHeight = 380;
    private const float TopMargin = 320;
    private const float BottomMargin = 220;

    private readonly List<NIMissionItem> missionItems = [];

    public NIMissionUI() => Weight = 45;

    private static NewInfinityControl Ladder => NewInfinityControl.I;

    public override void Dispose()
    {
        missionItems.Dispose();
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_Fight").AddClick(OnFightClick);
        Get<Button>("Btn_Pass").AddClick(static () => Module.Show<NIPassRewardUI>());
        Get<Button>("Btn_Rank").AddClick(static () => Module.Show<NewInfinityRankUI>());
        InitMissions();
        MoveToCurPos();
        Ladder.ShowRedDot = false;
        RedDotCtr.I.NotifyAll(RedDotType.NewInfinityShow);
    }

    private static void OnFightClick()
    {
        if (Ladder.AsksToFlyByItself(Ladder.GetNextMissionRank()))
            Module.Show<AutoBattleTipUI>();
        else
            Module.Show<FightPrepareUI>(BattleMode.NewInfinity);
    }

    private void InitMissions()
    {
        var hasNext = Ladder.CheckHasNextMission();
        Get("Btn_Fight").SetActive(hasNext);
        Get("Txt_Done").SetActive(!hasNext);
        Get<Text>("Txt_Passed").Content = LangText.GetFormat("Ladder_Passed", Ladder.GetNIMaxLevel(), NewInfinityConfigDictionary.GetParamList().Count);
        foreach (var level in Ladder.GetMissionConfigs())
            AddItem(level);
        AddItem(null);
        Get("Content").RectTransform.Height = TopMargin + BottomMargin + LevelHeight * missionItems.Count;
    }

    // Each stands above the one before.
    private void AddItem(NewInfinityConfig? level)
    {
        var item = new NIMissionItem();
        item.Instantiate(Get("NIMissionItem"), Get("Content").Transform);
        item.transform.MoveToFirst();
        item.SetData(level);
        missionItems.Add(item);
    }

    // The next level stands where the first one did, as far as the content reaches.
    private void MoveToCurPos()
    {
        var content = Get("Content").RectTransform;
        var place = missionItems.FindIndex(static item => item.Level == Ladder.GetNICurLevel());
        var farthest = content.Height - Get("SV_Missions").RectTransform.Rect.Height;
        content.AnchoredPosition = content.AnchoredPosition with { Y = -Math.Clamp(LevelHeight * place, 0, Math.Max(0, farthest)) };
    }
}
