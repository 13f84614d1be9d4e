using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Checks whether the game offers good battles to a player who wants to fly now.</summary>
internal static class BattleOfferCheck
{
    // How many missions the player flies in half an hour; there are two such sittings a day.
    private const int MissionsPerSession = 12;

    private const int FirstEndlessMissionId = 200001;

    // A battle that asks for less than this share of the player's power is too easy.
    private const double MinRequiredPowerShare = 0.6;

    // The button at home must not lead to a mission if the player has more than this many times the power that it asks for.
    private const int MaxPowerFactor = 3;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    private static int PlayerPower => PlayerPropertiesManager.Instance.GetTotalRank();

    /// <summary>Lists what the player would complain about: no battle that is neither too hard nor too easy, or not enough energy to fly.</summary>
    /// <param name="flown">How many battles the player has flown in this sitting.</param>
    public static IEnumerable<string> FindComplaints(int flown)
    {
        var battles = NextBattlePowers.ToList();
        if (!battles.Exists(static asked => asked * QuickFight.MinPowerShare <= PlayerPower && asked >= PlayerPower * MinRequiredPowerShare))
            yield return $"no battle suits a power of {PlayerPower}; they ask for {string.Join(", ", battles)}";
        if (PlayDataManager.GetNextMissionID() is var next
            && IsUnlockedAndUnwon(next)
            && MissionDictionary.GetParam(next)!.Recpower * MaxPowerFactor < PlayerPower)
            yield return $"home leads to mission {next}, which asks for less than a third of a power of {PlayerPower}";
        if (HardestBattlePower <= PlayerPower)
            yield return $"no battle is harder than a power of {PlayerPower}";
        var films = DailyDataControl.I.GetData(StrConst.DailyEnergyObtainCount) * ConfigMgr.Instance.constSettingConfig.ObtainEnergy;
        var needed = (MissionsPerSession - flown) * EnergyControl.GetCurEnergyCost();
        if (EnergyControl.GetEnergy() + films < needed)
            yield return $"{EnergyControl.GetEnergy()} energy and {films} for films are less than {needed} for the rest of the half hour";
    }

    /// <summary>The power that the next battle of each kind asks for.</summary>
    private static IEnumerable<int> NextBattlePowers
    {
        get
        {
            foreach (var mission in Enum.GetValues<MissionMode>().Select(PlayDataManager.GetLastMissionIDByMode).Where(IsUnlockedAndUnwon))
                yield return MissionDictionary.GetParam(mission)!.Recpower;
            if (HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
                yield return NewInfinityControl.I.GetCurConfig()!.Power;
            else if (HomeControl.CheckJumpUI(UIEnum.EndlessMainUI, showMessage: false))
                yield return MissionDictionary.GetParam(FirstEndlessMissionId + ChallengeControl.I.GetEndlessLevelIndex() - 1)!.Recpower;
            if (HomeControl.CheckJumpUI(UIEnum.InfinityMode, showMessage: false))
                foreach (var stage in InfinityStageDictionary.GetParamList())
                    yield return MissionDictionary.GetParam(stage.missionId)!.Recpower;
        }
    }

    private static bool IsUnlockedAndUnwon(int mission) => PlayDataManager.GetMissionFinishState(mission) == MissionFinishState.Unlock;

    /// <summary>The power that the hardest battle of the ladder and the campaign asks for.</summary>
    private static int HardestBattlePower
        => Math.Max(
            NewInfinityConfigDictionary.GetParamList().Max(static level => level.Power),
            MissionDictionary.GetParamList().Max(static mission => mission.Recpower));
}
