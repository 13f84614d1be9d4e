using Proj_pavik;

namespace Pavik.Players;

/// <summary>Finds the windows and pages that the missions have opened to the player until now.</summary>
public static class UnlockedScreens
{
    // Screens that are not counted, because they are parts of a window that is counted already, or open no window.
    private static readonly HashSet<UIEnum> IgnoredScreens =
    [
        UIEnum.HangupUI, UIEnum.SweepTipUI, UIEnum.SelectMissionMode, UIEnum.EquipUpLevelUI, UIEnum.AchievementUI, UIEnum.GameHistoryUI,
        UIEnum.BossRewardUI, UIEnum.ChallengeModel21, UIEnum.ChallengeModel22, UIEnum.ChallengeModel23, UIEnum.EndlessModeInfoUI, UIEnum.EndlessRewardUI,
        UIEnum.FuelObtain, UIEnum.CarryStore, UIEnum.DP_WeeklyAD, UIEnum.ConPackUI, UIEnum.TryConPackUI, UIEnum.LTGiftPackUI,
        UIEnum.CallOfShipPackUI, UIEnum.CallOfShipDailyUI, UIEnum.CallOfShipShopUI,
    ];

    public static IEnumerable<string> FindNames() =>
        from row in JumpUICheckDictionary.GetParamList()
        where row.LevelLimit > 0 && !IgnoredScreens.Contains(row.EnumCount) && PlayDataManager.Instance.CheckPassWithUnlock(row.LevelLimit, showMessage: false)
        select $"{row.EnumCount}";
}
