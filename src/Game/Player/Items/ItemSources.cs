namespace Proj_pavik;

/// <summary>Finds out whether the player can still get an item at a certain place of the game, for instance in the shop.</summary>
public static class ItemSources
{
    private static PlayDataManager Progress => PlayDataManager.Instance;

    private static DailyDataControl Today => DailyDataControl.I;

    /// <summary>Tells whether the player can get an item at a place. If a place isn't listed here, the player can always get the item there.</summary>
    public static SourceState Ask(UIEnum place, int item) => place switch
    {
        UIEnum.PassRewards => Progress.FindMissionThatPays(item) is not null ? SourceState.Waiting : Has(Progress.FindMissionToWin(item) is not null),
        UIEnum.HangupUI => HangupControl.I.IsDue ? SourceState.Waiting : SourceState.Open,
        UIEnum.ShopUI => Has(StoreControl.I.Sells(item)),
        UIEnum.CarryStore => AskHonourShop(item),
        UIEnum.NewInfinityUI => Has(NewInfinityControl.I.HasAhead(item)),
        UIEnum.CallOfShipMainUI => Has(CallOfShipActControl.I.CheckActEnable()),
        UIEnum.BossMainUI => ChallengeControl.I.CanBossesBring(item) ? HasToday(ChallengeControl.I.HasBossTry) : SourceState.Empty,
        UIEnum.ResourceChallengeUI => HasToday(ResourceChallengeControl.I.HasTryFor(item)),
        UIEnum.PvpMainUI => HasToday(PvpMatchControl.I.HasBoxLeft),
        UIEnum.LuckyDrawUI => HasToday(LuckyDrawControl.I.HasLuckyDrawCount),
        UIEnum.DiamondShopUI => HasToday(Today.GetData(StrConst.FreeDiamondLastNum) > 0),
        UIEnum.EnergyObtainUI => HasToday(Today.GetData(StrConst.DailyEnergyObtainCount) > 0),
        UIEnum.FuelObtain => HasToday(Today.GetData(StrConst.DailyFuelObtainCount) > 0),
        _ => SourceState.Open,
    };

    private static SourceState AskHonourShop(int item)
    {
        if (ExploreSystemControl.Instance.Sells(item))
            return SourceState.Open;
        return ExploreSystemControl.Instance.CanSell(item) ? SourceState.Sometimes : SourceState.Empty;
    }

    private static SourceState Has(bool isThere) => isThere ? SourceState.Open : SourceState.Empty;

    private static SourceState HasToday(bool isLeft) => isLeft ? SourceState.Open : SourceState.Tomorrow;
}
