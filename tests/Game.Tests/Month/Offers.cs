using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>What the game has for a player who wants to fly now.</summary>
internal static class Offers
{
    // Half an hour; two of them are an hour a day.
    private const int MissionsOfSitting = 12;

    private const int FirstOfLane = 200001;

    // Of the player's power: less is no fight any more.
    private const double Least = 0.6;

    // Home's button leads nobody to what he is more than so many times too strong for.
    private const int MostTimes = 3;

    private static PlayDataManager Progress => PlayDataManager.Instance;

    private static int Power => PlayerPropertiesManager.Instance.GetTotalRank();

    /// <summary>What is missing.</summary>
    /// <param name="flown">Battles of this sitting.</param>
    public static IEnumerable<string> FindWants(int flown)
    {
        var battles = Next.ToList();
        if (!battles.Exists(static asked => asked * QuickFight.LeastPower <= Power && asked >= Power * Least))
            yield return $"no battle suits a power of {Power}; they ask for {string.Join(", ", battles)}";
        if (Progress.GetNextMissionID() is var next && IsToWin(next) && MissionDictionary.GetParam(next)!.Recpower * MostTimes < Power)
            yield return $"home leads to mission {next}, which asks for less than a third of a power of {Power}";
        if (Hardest <= Power)
            yield return $"no battle is harder than a power of {Power}";
        var films = DailyDataControl.I.GetData(StrConst.DailyEnergyObtainCount) * ConfigMgr.Instance.constSettingConfig.ObtainEnergy;
        var needed = (MissionsOfSitting - flown) * EnergyControl.GetCurEnergyCost();
        if (EnergyControl.GetEnergy() + films < needed)
            yield return $"{EnergyControl.GetEnergy()} energy and {films} for films are less than {needed} for the rest of the half hour";
    }

    /// <summary>What the next battle of each kind asks for.</summary>
    private static IEnumerable<int> Next
    {
        get
        {
            foreach (var mission in Enum.GetValues<MissionMode>().Select(Progress.GetLastMissionIDByMode).Where(IsToWin))
                yield return MissionDictionary.GetParam(mission)!.Recpower;
            if (HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
                yield return NewInfinityControl.I.GetCurConfig()!.Power;
            else if (HomeControl.CheckJumpUI(UIEnum.EndlessMainUI, showMessage: false))
                yield return MissionDictionary.GetParam(FirstOfLane + ChallengeControl.I.GetEndlessLevelIndex() - 1)!.Recpower;
            if (HomeControl.CheckJumpUI(UIEnum.InfinityMode, showMessage: false))
                foreach (var stage in InfinityStageDictionary.GetParamList())
                    yield return MissionDictionary.GetParam(stage.missionId)!.Recpower;
        }
    }

    private static bool IsToWin(int mission) => Progress.GetMissionFinishState(mission) == MissionFinishState.Unlock;

    /// <summary>What the last battle on the player's way asks for.</summary>
    private static int Hardest => Math.Max(NewInfinityConfigDictionary.GetParamList().Max(static level => level.Power), MissionDictionary.GetParamList().Max(static mission => mission.Recpower));
}
