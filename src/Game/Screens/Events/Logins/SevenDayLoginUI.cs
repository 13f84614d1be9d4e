/*
 * Draws a cell for each login day, a showcase for one highlighted gift, and the button that
 * claims. Awake binds the cells already under "item"; OnWakeup records today's login before it
 * redraws, so that the states Refresh reads include today. Claims live in SevenDayLoginControl, so
 * after a claim the window only rereads them.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The gifts for the first seven days on which the player logs in.</summary>
public sealed class SevenDayLoginUI : UIOrderBase, IUnclaimedRewardsWindow
{
    private const int ShipRewardDay = 2;
    private const int WingmanRewardDay = 7;

    private List<SDLoginItem> dayItems = [];

    public SevenDayLoginUI() => UINode = EUINode.UIPopup;

    private static SevenDayLoginControl SevenDayLoginControl => SevenDayLoginControl.I;

    public override void Refresh()
    {
        dayItems.ForEach(static day => day.RefreshState());
        RefreshShip();
        var button = Get<KitButton>("btn_getAll");
        if (SevenDayLoginControl.CheckCanGetRewards())
            button.UnlockAndSetLook(ButtonLook.Take);
        else
            button.Lock(LangText.GetText("Packs_Tomorrow"));
    }

    public override void OnWakeup()
    {
        SevenDayLoginControl.RecordLoginToday();
        Refresh();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_getAll").AddClick(OnClaimAllClick);
        Get<Button>("btn_exit").AddClick(CloseSelf);
        CallOnDestroy(static () => PopUpManager.Instance.CheckPageHide(PopUpEnum.LoginReward));
        dayItems = TemplateCellBinder.BindChildren<SDLoginItem>(Get("item"));
        // Index counts from 0 and days from 1, so the order of the children in the template
        // decides their days: the first child is day 1.
        foreach (var (place, day) in dayItems.Index())
            day.SetData(place + 1);
    }

    private void RefreshShip()
    {
        // Day 2 stays in the showcase until its state is Claimed; then day 7 replaces it.
        var day = SevenDayLoginControl.GetStateByDay(ShipRewardDay) == RewardState.Claimed ? WingmanRewardDay : ShipRewardDay;
        // Without a row, or with an empty reward list, the showcase keeps what it showed before.
        if (LoginRewardDictionary.GetParam(day) is { rewards: [var item, ..] })
            Get<LoginShowcase>("img_ship").Show(item, LangText.GetFormat("loginDay", day));
    }

    private void OnClaimAllClick()
    {
        if (!SevenDayLoginControl.CheckCanGetRewards())
        {
            EasyFunction.ShowMessage(LangText.GetText("BootCamp_17"));
            return;
        }

        SevenDayLoginControl.GetRewardsByDay();
        RedDotCtr.I.NotifyAll(RedDotType.Login_Reward);
        Refresh();
        if (!SevenDayLoginControl.CheckRewardCanShow())
            CloseSelf();
    }
}
