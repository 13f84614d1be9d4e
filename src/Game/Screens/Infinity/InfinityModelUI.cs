namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the infinity mode: the player selects a difficulty, sees the boxes that its waves bring, and starts.</summary>
public sealed class InfinityModelUI : UIOrderBase
{
    private const float ScreenWidth = 1080;
    private const float DifficultyWidth = 204;
    private const float DifficultyGap = 8;
    private const float DifficultyMargin = 10;
    private const int MaxVisibleBoxes = 9;

    private int shownDif;
    private int neededPower;

    public InfinityModelUI() => Weight = 45;

    private static ChallengeControl ChallengeControl => ChallengeControl.I;

    // Whether the player is strong enough, and can still win boxes today.
    private bool IsChallengeRecommended => IsStrongEnough && ChallengeControl.CanWinBoxesToday();

    private bool IsStrongEnough => PlayerPropertiesManager.Instance.GetTotalRank() >= neededPower;

    public override void OnWakeup()
    {
        // The contents of boxes may have made the player strong enough for a harder difficulty, which is selected then.
        if (ChallengeControl.InfintyCurSelected != shownDif)
            BuildDifficultyCells();
        UpdateChallengeButton();
        MyRefresh();
    }

    protected override void Awake()
    {
        base.Awake();
        Listen(MyGlobalEventType.OnInfinityDifChanged, _ => MyRefresh());
        Get<Button>("Btn_Challenge").AddClick(OnChallengeClick);
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        BuildDifficultyCells();
        MyRefresh();
        TryShowBoxes();
    }

    private static bool TryShowBoxes()
    {
        if (!ChallengeControl.GetBoxShowMsg())
            return false;
        UIModule.Show<InfinityRewardUI>();
        ChallengeControl.SetBoxShowMsg(false);
        return true;
    }

    private void BuildDifficultyCells()
    {
        Cells<InfinityDifItem>("SV_Diff").Show(InfinityStageDictionary.GetParamList(), static (cell, stage) => cell.SetData(stage));
        var view = Get<ScrollView>("SV_Diff");
        var strip = view.Content!;
        var width = strip.Rect.Width;
        view.ScrollsHorizontally = width > ScreenWidth;
        // Scrolls until the selected difficulty is in view.
        var left = DifficultyMargin + ((DifficultyWidth + DifficultyGap) * (ChallengeControl.InfintyCurSelected - 1));
        var centred = left + ((DifficultyWidth - ScreenWidth) / 2);
        strip.AnchoredPosition = new Vector2(-Math.Clamp(centred, 0, Math.Max(0, width - ScreenWidth)), 0);
    }

    private void MyRefresh()
    {
        Get<Text>("Txt_BoxLeft").Content = LangText.GetFormat(
            "InfinityBoxLeft", ChallengeControl.GetInfinityBoxLeft(), ConfigMgr.Instance.constSettingConfig.InfinityBoxMax);
        if (ChallengeControl.InfintyCurSelected == shownDif)
            return;
        ShowDifficulty();
    }

    private void ShowDifficulty()
    {
        shownDif = ChallengeControl.InfintyCurSelected;
        neededPower = InfinityStageDictionary.GetParam(shownDif)?.playerRank ?? 0;
        Get<Text>("Txt_Power").Content = LangText.GetFormat("zhanliyaoqiu", PowerFormatter.Format(neededPower));
        UpdateChallengeButton();
        FillBoxCells();
    }

    private void UpdateChallengeButton() => Get<KitButton>("Btn_Challenge").UnlockAndSetLook(IsChallengeRecommended ? ButtonLook.Go : ButtonLook.Plain);

    private void FillBoxCells()
    {
        var boxes = Cells<InfinityBoxItem>("SV_Reward");
        boxes.Show(ChallengeControl.GetInfinityRewardByDif(shownDif).Chunk(3), static (cell, wave) => cell.SetData(wave[0], wave[1], wave[2]));
        Get<ScrollView>("SV_Reward").ScrollsVertically = boxes.Count > MaxVisibleBoxes;
    }

    private void OnChallengeClick()
    {
        // If the boxes of the last run are still unopened, they are shown now, because the next run would discard them.
        if (TryShowBoxes())
            return;
        if (!IsStrongEnough)
        {
            EasyFunction.ShowMessage(LangText.GetText("zhanlibuzu"));
            return;
        }

        ChallengeControl.SetInfinityLastDif(shownDif);
        UIModule.Show<FightPrepareUI>(BattleMode.InfinityMode);
    }
}
