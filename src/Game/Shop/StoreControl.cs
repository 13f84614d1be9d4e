using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The rules of the shop's boxes and daily goods, including the countdowns after which boxes are free again and goods change.</summary>
public sealed partial class StoreControl : RichControlBase<StoreControl>
{
    private const int GoodsRefreshSeconds = 12 * 3600;

    private static CountdownControl CountdownControl => CountdownControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.RefreshShopUI, static _ => UIModule.GetUI<ShopUI>()?.RefreshShopUI());
        RegListener(MyGlobalEventType.CD_DailySourceReset, static _ => ChangeDailyGoods());
        RegListener(MyGlobalEventType.CD_SupplyBoxTimer, static args => OnBoxCooldownEnded(args, MyGlobalEventType.CD_SupplyBoxTimer, static box =>
        {
            if (box == SupplyType.Ultimate)
                DailyDataControl.SetLargeBoxFree(true);
            else if (box == SupplyType.Free)
                DailyDataControl.SetSmallBoxFree(true);
        }, MyGlobalEventType.RefreshShopUI));
        RegListener(MyGlobalEventType.CD_EBoxFreeTimer, static args => OnBoxCooldownEnded(args, MyGlobalEventType.CD_EBoxFreeTimer,
            static box => DailyDataControl.SetEpBoxFree(box, true), MyGlobalEventType.RefreshEquipmentBox));
        ShopDeveloperCommands.Register();
    }

    /// <summary>Starts the countdowns of the shop. Called again when another player logs in.</summary>
    public override void InitAfterLogin()
    {
        SwitchListener(true);
        if (!CountdownControl.CheckCDExist(MyGlobalEventType.CD_DailySourceReset))
            StartRepeatingCountdown(MyGlobalEventType.CD_DailySourceReset, GoodsRefreshSeconds);
        // In some saves of older versions, the large box waits for a countdown that no longer exists.
        if (!CountdownControl.CheckCDExist(MyGlobalEventType.CD_SupplyBoxTimerPrefix + SupplyType.Ultimate))
            DailyDataControl.SetLargeBoxFree(true);
        // Saves of older versions may also contain a countdown for a reminder of the shop. Nothing listens to that countdown any more.
        CountdownControl.RemoveCDData(StrConst.RedDot_Shop_Special);
    }

    /// <summary>Opens the page of the shop on which the player can get diamonds.</summary>
    public void ShowAddDiamond() => ShowPage(SelectType.DiamondStore);

    /// <summary>Opens the page of the shop on which gold is sold.</summary>
    public void ShowAddGoldCoin() => ShowPage(SelectType.DailySource);

    private static void ShowPage(SelectType page)
    {
        if (UIModule.GetUI<ShopUI>() is not { isInstance: true } shop)
        {
            UIModule.Show<ShopUI>(page);
            return;
        }

        if (page == SelectType.DiamondStore)
            EasyFunction.TryCloseView<StellarBank>();
        shop.SetUIContent(page);
    }

    private static void StartRepeatingCountdown(string countdown, int interval)
        => CountdownControl.RegisterCDData(countdown, CountdownManager.UnitTime + interval, countdown, [], interval);

    // The event of the countdown carries two texts: the box, and the red dot that depends on it.
    private static void OnBoxCooldownEnded(object?[]? args, string eventName, Action<SupplyType> setFree, string refresh)
    {
        if (args is not [string box, string redDot, ..] || !Enum.TryParse<SupplyType>(box, out var kind) || !Enum.TryParse<RedDotType>(redDot, out var mark))
        {
            Log.Error($"No supply box becomes free, because the event {eventName} should name a box and a red dot.");
            return;
        }

        setFree(kind);
        RedDotCtr.I.NotifyAll(mark);
        MsgDispatcher.SendMessage(refresh);
    }
}
