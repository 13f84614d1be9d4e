namespace Proj_pavik;

/// <summary>What a player may have and do.</summary>
public static class UserIdentityManager
{
    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>0 for a kind that has no limit of its own.</summary>
    public static int GetData(IdentityValueKind kind) => kind switch
    {
        IdentityValueKind.EnergyMax => Constants.EnergyMax,
        IdentityValueKind.BossChallenge => Constants.BossChallengeTime,
        IdentityValueKind.EndlessLevel => Constants.EndlessLevelTime,
        IdentityValueKind.RewardFactor => Constants.RewardFactor,
        IdentityValueKind.DailyEnergyObtain => Constants.ObtainEnergyCount,
        IdentityValueKind.DailyBossRefresh => Constants.BossRefreshTime,
        IdentityValueKind.DailySourceRefresh => Constants.RefreshGoodsCount,
        IdentityValueKind.FuelMax => Constants.FuelMax,
        IdentityValueKind.DailyFuelObtain => Constants.ObtainFuelCount,
        IdentityValueKind.EWeightLimit => Constants.EWeightLimit,
        IdentityValueKind.BattleBuffTime => Constants.BattleBuffTime,
        IdentityValueKind.Model21Times or IdentityValueKind.Model22Times or IdentityValueKind.Model23Times => ResourceChallengeControl.DailyRSChallengeTimes,
        IdentityValueKind.NoAD => AdsManager.Instance.GetRemoveAdsState_Override(),
        _ => 0,
    };

    /// <summary>How often a pack can be had in a day.</summary>
    /// <param name="packs">The first one counts.</param>
    public static int GetData(IdentityValueKind kind, int[]? packs)
        => kind == IdentityValueKind.ADPackTimes && packs is [var pack, ..] ? DailyPackDictionary.GetParam(pack)?.buyLimitCount ?? 0 : 0;
}
