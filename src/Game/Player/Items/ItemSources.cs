namespace Proj_pavik;

/// <summary>Finds out whether the player can still get an item at a certain place of the game, for instance in the shop.</summary>
public static class ItemSources
{
    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    /// <summary>Tells whether the player can get an item at a place. If a place isn't listed here, the player can always get the item there.</summary>
    public static SourceState GetState(UIEnum place, int item) => place switch
    {
        UIEnum.PassRewards when PlayDataManager.FindMissionWithClaimableReward(item) is not null => SourceState.Claimable,
        UIEnum.PassRewards => ToState(PlayDataManager.FindMissionWithUnwonReward(item) is not null),
        UIEnum.HangupUI => HangupControl.I.HasDueRewards ? SourceState.Claimable : SourceState.Available,
        UIEnum.ShopUI => ToState(StoreControl.I.IsItemOnSale(item)),
        UIEnum.CarryStore => GetHonourShopState(item),
        UIEnum.NewInfinityUI => ToState(NewInfinityControl.I.HasUpcomingReward(item)),
        UIEnum.CallOfShipMainUI => ToState(CallOfShipActControl.I.CheckActEnable()),
        UIEnum.BossMainUI => ChallengeControl.I.CanBossesDrop(item) ? GetDailyState(ChallengeControl.I.HasBossAttemptLeft) : SourceState.Empty,
        UIEnum.ResourceChallengeUI => GetDailyState(ResourceChallengeControl.I.HasAttemptForItem(item)),
        UIEnum.PvpMainUI => GetDailyState(PvpMatchControl.I.HasBoxLeft),
        UIEnum.LuckyDrawUI => GetDailyState(LuckyDrawControl.I.HasLuckyDrawCount),
        UIEnum.DiamondShopUI => GetDailyState(DailyDataControl.GetData(StrConst.FreeDiamondLastNum) > 0),
        UIEnum.EnergyObtainUI => GetDailyState(DailyDataControl.GetData(StrConst.DailyEnergyObtainCount) > 0),
        UIEnum.FuelObtain => GetDailyState(DailyDataControl.GetData(StrConst.DailyFuelObtainCount) > 0),
        _ => SourceState.Available,
    };

    private static SourceState GetHonourShopState(int item)
    {
        if (ExploreSystemControl.Instance.IsItemOnSale(item))
            return SourceState.Available;
        return ExploreSystemControl.Instance.CanShopOfferItem(item) ? SourceState.NotOfferedNow : SourceState.Empty;
    }

    private static SourceState ToState(bool isThere) => isThere ? SourceState.Available : SourceState.Empty;

    private static SourceState GetDailyState(bool isLeft) => isLeft ? SourceState.Available : SourceState.UsedUpToday;
}
