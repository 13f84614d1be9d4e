namespace Proj_pavik;

/// <summary>The kinds of limits and rights that <see cref="UserIdentityManager"/> knows.</summary>
public enum IdentityValueKind
{
    EnergyMax = 1,
    BossChallenge = 2,
    EndlessLevel = 3,
    RewardFactor = 4,
    DailyEnergyObtain = 5,
    DailyBossRefresh = 6,
    DailySourceRefresh = 7,
    FuelMax = 8,
    DailyFuelObtain = 9,
    EWeightLimit = 10,
    BattleBuffTime = 12,
    Model21Times = 14,
    Model22Times = 15,
    Model23Times = 16,

    /// <summary>Whether the player sees no advertisements.</summary>
    NoAD = 17,
    ADPackTimes = 18,
}
