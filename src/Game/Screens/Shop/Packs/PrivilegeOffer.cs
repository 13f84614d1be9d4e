using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Sells the platinum privilege on a page of the shop and, while it lasts, gives its reward of the day. It needs no help from the page.</summary>
public sealed class PrivilegeOffer : Component
{
    private const int Inactive = -1;
    private const int Waiting = 1;

    /// <summary>Holds a cell for the rewards of a day.</summary>
    public SceneObject Rewards = null!;

    public Text Time = null!;
    public Button Buy = null!;
    public KitLight Ground = null!;

    private Cells<BoxRewardItem>? cells;

    private static DailyPackControl Packs => DailyPackControl.I;

    protected override void OnCreated()
    {
        Buy.AddClick(Press);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Store_Bought, HearChange);
        // Also tells of a new day.
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, HearChange);
    }

    // Whenever the page is turned to
    protected override void OnEnabled() => Refresh();

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Store_Bought, HearChange);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.UserData_Change, HearChange);
    }

    // What has closed in this frame still hears.
    private void HearChange(object?[]? args)
    {
        if (this.IsAlive())
            Refresh();
    }

    private void Refresh()
    {
        var privilege = DailyPackControl.Privilege;
        var price = privilege is null ? null : ProductControl.I.GetPrice(privilege.pID);
        var state = Packs.GetPlatinumPrivilegeState();
        SceneObject.SetActive(privilege is not null && (price is not null || state != Inactive));
        if (!SceneObject.ActiveSelf)
            return;
        (cells ??= new Cells<BoxRewardItem>(Rewards)).Show(TempDataManager.SplitRewards(privilege!.rewards), state == 0);
        Time.Content = state == Inactive ? LangText.GetFormat("Privilege_Days", privilege.day) : LangText.GetFormat("tequanshengyu", Packs.GetPlatinumPrivilegeLeftDay());
        Ground.IsLit = state == Waiting;
        Buy.SceneObject.SetActive(state != 0);
        var button = Buy.GetComponent<KitButton>()!;
        button.Show(state == Waiting ? ButtonLook.Take : ButtonLook.Plain);
        button.SetText(state == Waiting ? LangText.GetText("GetOnce") : "");
        if (state == Inactive)
            button.SetPrice(price!.Value);
        else
            button.SetPrice();
    }

    private void Press()
    {
        if (Packs.GetPlatinumPrivilegeState() == Waiting)
            Packs.ObtainPlatinumPrivilege(DailyPackControl.Privilege!);
        else
            ProductControl.I.Buy(DailyPackControl.Privilege!.pID);
        Refresh();
    }
}
