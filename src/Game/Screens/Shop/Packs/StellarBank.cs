namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the steps of a track, with the last step in a place of its own. Opened with the track: 0 for videos of the day, 1 for purchases.</summary>
public sealed class StellarBank : UIOrderBase
{
    private const int NoTrack = -1;

    private readonly StellarBankItem finalStepCell = new();
    private int currentTab = NoTrack;

    public StellarBank() => Weight = 56;

    private static bool HasPurchaseTrack => ConfigMgr.Instance.constSettingConfig.PayPackSwitch != 0;

    /// <summary>Shows the steps of a track.</summary>
    public void SetUIContent(int track)
    {
        if (track == currentTab)
            return;
        currentTab = track;
        Get<Toggle>(track == DailyPackControl.VideoRewardTrack ? "T_Video" : "T_Purchase").IsOn = true;
        Get<LocalisedText>("Txt_Tip").Key = track == DailyPackControl.VideoRewardTrack ? "stellarBankTip2" : "stellarBankTip";
        ShowSteps();
    }

    /// <summary>Updates the steps, because the player may have taken rewards in another window.</summary>
    public override void OnWakeup() => ShowSteps();

    protected override void Awake()
    {
        base.Awake();
        finalStepCell.InstantiateNoNewItem(Get("RewardFinal"));
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get("T_Purchase").SetActive(HasPurchaseTrack);
        BindTab("T_Video", DailyPackControl.VideoRewardTrack);
        BindTab("T_Purchase", DailyPackControl.PurchaseRewardTrack);
        SetUIContent(HasPurchaseTrack ? GetInitialTrack() : DailyPackControl.VideoRewardTrack);
    }

    // Returns the track for which the window was opened, unless only the other one has rewards to take: the badge that leads here counts those of both.
    private int GetInitialTrack()
    {
        var (asked, other) = GetArg<int>() == DailyPackControl.VideoRewardTrack
            ? (DailyPackControl.VideoRewardTrack, DailyPackControl.PurchaseRewardTrack)
            : (DailyPackControl.PurchaseRewardTrack, DailyPackControl.VideoRewardTrack);
        return !DailyPackControl.I.CheckHasAbleObtain(asked) && DailyPackControl.I.CheckHasAbleObtain(other) ? other : asked;
    }

    private void BindTab(string tab, int track) => Get<Toggle>(tab).Changed.Add(isOn =>
    {
        if (isOn && currentTab != NoTrack)
            SetUIContent(track);
    });

    private void ShowSteps()
    {
        var last = DailyPackControl.I.GetBigRewardId(currentTab);
        var steps = currentTab == DailyPackControl.VideoRewardTrack ? DailyPackControl.I.videoStepIds : DailyPackControl.I.purchaseStepIds;
        finalStepCell.SetData(last);
        Cells<StellarBankItem>("Steps").Show(steps.Where(step => step != last), static (cell, step) => cell.SetData(step));
    }
}
