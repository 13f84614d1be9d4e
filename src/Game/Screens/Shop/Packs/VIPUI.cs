/*
 * Shows the privilege and gives one button three uses, depending on its state: at -1 it leads to
 * the diamond shop, at 1 it takes the daily reward, and at 0 it is locked until the next day.
 * Refresh redraws everything from the current state when the window wakes up, after a purchase and
 * after a claim.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the platinum privilege, with its daily reward and the time that is left.</summary>
public sealed class VIPUI : UIOrderBase
{
    private const int InactiveState = -1;
    private const int ClaimableState = 1;

    public VIPUI() => Weight = 20;

    private static DailyPackControl DailyPackControl => DailyPackControl.I;

    public override void Refresh()
    {
        var state = DailyPackControl.GetPlatinumPrivilegeState();
        Get<Text>("Txt_tip").Content = state == InactiveState
            ? LangText.GetText("baijintequantishi")
            : LangText.GetFormat("tequanshengyu", DailyPackControl.GetPlatinumPrivilegeLeftDay());
        // Without a privilege row the list is emptied, so no old rewards stay visible. State 0
        // marks the rewards as taken.
        Cells<BoxRewardItem>("PContent").Show(TempDataManager.SplitRewards(DailyPackControl.Privilege?.rewards ?? []), state == 0);
        var button = Get<KitButton>("BtnPGet");
        if (state == 0)
        {
            button.Lock(LangText.GetText("RechargeNextDay"));
            // The code below would unlock the button again.
            return;
        }

        button.UnlockAndSetLook(state == ClaimableState ? ButtonLook.Take : ButtonLook.Plain);
        button.SetText(LangText.GetText(state == ClaimableState ? "GetOnce" : "shouchongjihuo"));
    }

    public override void OnWakeup() => Refresh();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("ReturnBtn").AddClick(CloseSelf);
        Get<Button>("BtnPGet").AddClick(OnPressed);
        Listen(MyGlobalEventType.Store_Bought, _ => Refresh());
        if (DailyDataControl.I.ConsumeData(StrConst.RedDot_VIPPack))
            RedDotCtr.I.NotifyAll(RedDotType.VIPPack);
    }

    private void OnPressed()
    {
        // The state is read again on the press, because it may have changed since the window was
        // last drawn.
        switch (DailyPackControl.GetPlatinumPrivilegeState())
        {
            case ClaimableState:
                DailyPackControl.ObtainPlatinumPrivilege(DailyPackControl.Privilege!);
                Refresh();
                break;
            case InactiveState:
                MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.DiamondShopUI);
                CloseSelf();
                break;
            default:
                EasyFunction.ShowMessage(LangText.GetText("HasObtain"));
                break;
        }
    }
}
