namespace Proj_pavik.UI.MainMenu;

/// <summary>The gifts for the first seven days on which the player logs in.</summary>
public sealed class SevenDayLoginUI : UIOrderBase, IWaitingRewards
{
    private const int DayOfShip = 2;
    private const int DayOfWingman = 7;

    private List<SDLoginItem> days = [];

    public SevenDayLoginUI() => UINode = EUINode.UIPopup;

    private static SevenDayLoginControl Logins => SevenDayLoginControl.I;

    public override void Refresh()
    {
        days.ForEach(static day => day.RefreshState());
        RefreshShip();
        var button = Get<KitButton>("btn_getAll");
        if (Logins.CheckCanGetRewards())
            button.Show(ButtonLook.Take);
        else
            button.Lock(LangText.GetText("Packs_Tomorrow"));
    }

    public override void OnWakeup()
    {
        Logins.CountToday();
        Refresh();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_getAll").AddClick(OnClaimAllClick);
        Get<Button>("btn_exit").AddClick(CloseSelf);
        AtEnd(static () => PopUpManager.Instance.CheckPageHide(PopUpEnum.LoginReward));
        days = PlacedCells.Bind<SDLoginItem>(Get("item"));
        foreach (var (place, day) in days.Index())
            day.SetData(place + 1);
    }

    private void RefreshShip()
    {
        var day = Logins.GetStateByDay(DayOfShip) == RewardState.Taken ? DayOfWingman : DayOfShip;
        if (LoginRewardDictionary.GetParam(day) is { rewards: [var item, ..] })
            Get<LoginShowcase>("img_ship").Show(item, LangText.GetFormat("loginDay", day));
    }

    private void OnClaimAllClick()
    {
        if (!Logins.CheckCanGetRewards())
        {
            EasyFunction.ShowMessage(LangText.GetText("BootCamp_17"));
            return;
        }

        Logins.GetRewardsByDay();
        RedDotCtr.I.NotifyAll(RedDotType.Login_Reward);
        Refresh();
        if (!Logins.CheckRewardCanShow())
            CloseSelf();
    }
}
