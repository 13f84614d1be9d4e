namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the ladder: ten levels as planets, and the black hole that leads to the next ten.</summary>
public sealed class NIMissionUI : UIOrderBase
{
    private const float LevelHeight = 380;

    private readonly NIRuleItem ruleItem = new();

    public NIMissionUI() => Weight = 45;

    private static NewInfinityControl NewInfinity => NewInfinityControl.I;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_Fight").AddClick(OnFightClick);
        Get<Button>("Btn_Pass").AddClick(static () => UIModule.Show<NIPassRewardUI>());
        Get<Button>("Btn_Rank").AddClick(static () => UIModule.Show<NewInfinityRankUI>());
        ShowRule();
        InitMissions();
        MoveToCurPos();
        NewInfinity.ShowRedDot = false;
        RedDotCtr.I.NotifyAll(RedDotType.NewInfinityShow);
    }

    private static void OnFightClick()
    {
        if (NewInfinity.ShouldOfferAutopilot(NewInfinity.GetNextMissionRank()))
            UIModule.Show<AutoBattleTipUI>();
        else
            UIModule.Show<FightPrepareUI>(BattleMode.NewInfinity);
    }

    private void ShowRule()
    {
        ruleItem.InstantiateNoNewItem(Get("Rule"));
        ruleItem.Show(onlyNew: false);
        if (!ruleItem.gameObject.ActiveSelf)
            return;
        // The upper end of the list lies behind the card with the rule, so that no planet appears above the card.
        var card = ruleItem.rectTransform;
        var levels = Get("SV_Missions").RectTransform;
        levels.OffsetMax = levels.OffsetMax with { Y = card.AnchoredPosition.Y - (card.Height / 2) };
    }

    private void InitMissions()
    {
        var hasNext = NewInfinity.CheckHasNextMission();
        Get("Btn_Fight").SetActive(hasNext);
        Get("Txt_Done").SetActive(!hasNext);
        Get<Text>("Txt_Passed").Content = LangText.GetFormat("Ladder_Passed", NewInfinity.GetNIMaxLevel(), NewInfinityConfigDictionary.GetParamList().Count);
        // The null at the end becomes the black hole.
        Cells<NIMissionItem>("SV_Missions").Show<NewInfinityConfig?>([.. NewInfinity.GetMissionConfigs(), null], static (item, level) => item.SetData(level));
    }

    // Scrolls until the next level stands where the first level has stood, or to the end of the list.
    private void MoveToCurPos()
    {
        var content = Get<ScrollView>("SV_Missions").Content!;
        var place = Cells<NIMissionItem>("SV_Missions").ToList().FindIndex(static item => item.Level == NewInfinity.GetNICurLevel());
        var farthest = content.Rect.Height - Get("SV_Missions").RectTransform.Rect.Height;
        content.AnchoredPosition = content.AnchoredPosition with { Y = -Math.Clamp(LevelHeight * place, 0, Math.Max(0, farthest)) };
    }
}
