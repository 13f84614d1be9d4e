/*
 * Fills one cell for a day of the purchase series and lets the player take its reward. Show keeps
 * the row and the callback, then sets the texts and buttons from the reward state and two daily
 * counters. The handlers bound in Awake read those fields only when pressed, so a cell shown again
 * with another row acts on the new one.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The reward for a further day on which the player buys something.</summary>
public sealed class RechargePackItem : BaseItem
{
    private const int NotEarnedState = 0;
    private const int ClaimableState = 1;
    private const int ClaimedState = 2;

    private ContinueReChargeConfig dayConfig = null!;
    private Action? openPacksCallback;

    /// <param name="onGo">Leads to the packs for sale.</param>
    public void Show(ContinueReChargeConfig row, Action onGo)
    {
        dayConfig = row;
        openPacksCallback = onGo;
        var state = DailyPackControl.I.GetRechargeRewardState(row.id);
        // With a stored count of 3, only the row for day 4 is next.
        var isNext = DailyDataControl.I.GetData(StrConst.RechargeDay) + 1 == row.Day;
        var isCounted = DailyDataControl.I.GetData(StrConst.RechargeTag) == 1;
        Get<Text>("Txt_PackName").Content = LangText.GetFormat("activityDay", row.Day);
        Cells<BoxRewardItem>("Content_Reward").Show(TempDataManager.SplitRewards(row.Rewards), state == ClaimedState);
        Get<KitIndicator>("Image").IsLit = state == ClaimableState;
        Get("Btn_BuyPack").SetActive(state == ClaimableState);
        Get("Btn_Go").SetActive(state == NotEarnedState && isNext && !isCounted);
        // The order of the arms matters: a day further ahead reads as not reached even if today
        // already counts. The text stays empty while a button is offered.
        Get<Text>("Txt_Limit").Content = state switch
        {
            ClaimedState => LangText.GetText("yilingqu"),
            NotEarnedState when !isNext => LangText.GetText("weidacheng"),
            NotEarnedState when isCounted => LangText.GetText("RechargeNextDay"),
            _ => "",
        };
    }

    protected override void Awake()
    {
        Get<Button>("Btn_BuyPack").AddClick(() => DailyPackControl.I.ObtainRechargeRewards(dayConfig.id));
        Get<Button>("Btn_Go").AddClick(() => openPacksCallback?.Invoke());
    }
}
