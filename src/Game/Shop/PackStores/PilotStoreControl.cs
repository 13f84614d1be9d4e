/*
 * Fills the same inherited pack store logic with the pilots' keys, config rows and mail texts, and
 * forwards its public methods to it. Unlike the store for ship parts, it also overrides
 * OnDayDelivered, to log the state of the week card.
 */
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The pilots' store.</summary>
public sealed class PilotStoreControl() : PackStoreControl<PilotStoreControl>(new PackStoreKeys
{
    GiftTakenKey = StrConst.PilotFree,
    PackTakenKeyPrefix = StrConst.PilotPack,
    CardOwnedKey = StrConst.HasPilotPack,
    DaysDeliveredKey = StrConst.PilotPackDay,
    CardEndKey = MyGlobalEventType.CD_PilotWeekCard,
    RedDot = RedDotType.PilotStore,
    Screen = UIEnum.PilotMainUI,
})
{
    public List<UserItemData> pilotWeekCardRewards => ImmediateWeekCardRewards;

    public override int WeekCardProductId => Constants.Pilot_WeekCardId;

    protected override (string Title, string Body) MailTextKeys => (Constants.Pilot_MailTitle, Constants.Pilot_MailDes);

    public bool CheckPilotWeekCardEnable() => IsWeekCardActive();

    public bool CheckPilotPackState(int packId) => IsPackLeftToday(packId);

    public void ObtainPilotPack(int packId) => ObtainPack(packId);

    public void ResetPilotPackState() => DeliverAndResetPacks();

    // Reads the same table as ReadPacks, so an id taken from that list can be looked up here.
    public override StorePack? FindPack(int packId) => PilotShopConfigDictionary.GetParam(packId);

    protected override IReadOnlyList<StorePack> ReadPacks() => PilotShopConfigDictionary.GetParamList();

    protected override int[] GetDailyGift() => Constants.Pilot_DailyFreeReward;

    protected override int[] GetImmediateWeekCardRewards() => Constants.Pilot_WeekCardRewards;

    // Refreshes PilotStoreUI, whereas the Screen key above names PilotMainUI; a change of windows
    // has to consider both.
    protected override void RefreshWindow() => FerroxEntry.GetModule<UIModule>().GetUI<PilotStoreUI>()?.RefreshUI();

    // Only writes to the log and changes no state, so no reward depends on it.
    protected override void OnDayDelivered()
    {
        Log.Warning($"info.LeftDay:   {CardDaysLeft}");
        Log.Warning($"PilotPackDay:   {DaysDelivered}");
    }
}
