namespace Proj_pavik;

/// <summary>Limits and rights of the player, such as the highest energy, or playing without advertisements.</summary>
public static class UserIdentityManager
{
    private static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    /// <summary>Returns the limit of that kind; 0 if it has none.</summary>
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

    /// <summary>How often the player can get a pack per day.</summary>
    /// <param name="packs">The id of the pack; only the first number is used.</param>
    public static int GetData(IdentityValueKind kind, int[]? packs)
        => kind == IdentityValueKind.ADPackTimes && packs is [var pack, ..] ? DailyPackDictionary.GetParam(pack)?.buyLimitCount ?? 0 : 0;
}
