using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>
/// An offer on a page of the shop. It sells the platinum privilege and, while that lasts, gives the player the reward of the day. It updates itself, so the
/// page has nothing to do.
/// </summary>
public sealed class PrivilegeOfferView : Component
{
    private const int InactiveState = -1;
    private const int ClaimableState = 1;

    /// <summary>The parent of the cells for the daily rewards.</summary>
    public SceneObject RewardsParent = null!;

    public Text TimeText = null!;
    public Button BuyButton = null!;
    public KitIndicator Background = null!;

    private Cells<BoxRewardItem>? rewardCells;

    private static DailyPackControl DailyPackControl => DailyPackControl.I;

    protected override void OnCreated()
    {
        BuyButton.AddClick(OnPressed);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Store_Bought, OnOfferChanged);
        // This event is also sent when a new day begins.
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, OnOfferChanged);
    }

    // Called whenever the player opens the page.
    protected override void OnEnabled() => Refresh();

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Store_Bought, OnOfferChanged);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.UserData_Change, OnOfferChanged);
    }

    // A component that was destroyed in this frame may still get events.
    private void OnOfferChanged(object?[]? args)
    {
        if (this.IsAlive())
            Refresh();
    }

    private void Refresh()
    {
        var privilege = DailyPackControl.Privilege;
        var price = privilege is null ? null : ProductControl.I.GetPrice(privilege.pID);
        var state = DailyPackControl.GetPlatinumPrivilegeState();
        SceneObject.SetActive(privilege is not null && (price is not null || state != InactiveState));
        if (!SceneObject.ActiveSelf)
            return;
        (rewardCells ??= new Cells<BoxRewardItem>(RewardsParent)).Show(TempDataManager.SplitRewards(privilege!.rewards), state == 0);
        TimeText.Content = state == InactiveState
            ? LangText.GetFormat("Privilege_Days", privilege.day)
            : LangText.GetFormat("tequanshengyu", DailyPackControl.GetPlatinumPrivilegeLeftDay());
        Background.IsLit = state == ClaimableState;
        BuyButton.SceneObject.SetActive(state != 0);
        var button = BuyButton.GetComponent<KitButton>()!;
        button.UnlockAndSetLook(state == ClaimableState ? ButtonLook.Take : ButtonLook.Plain);
        button.SetText(state == ClaimableState ? LangText.GetText("GetOnce") : "");
        if (state == InactiveState)
            button.SetPrice(price!.Value);
        else
            button.SetPrice();
    }

    private void OnPressed()
    {
        if (DailyPackControl.GetPlatinumPrivilegeState() == ClaimableState)
            DailyPackControl.ObtainPlatinumPrivilege(DailyPackControl.Privilege!);
        else
            ProductControl.I.Buy(DailyPackControl.Privilege!.pID);
        Refresh();
    }
}
