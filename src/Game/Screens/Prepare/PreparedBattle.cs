namespace Proj_pavik.UI.MainMenu;

/// <summary>The battle that <see cref="FightPrepareUI"/> leads to.</summary>
/// <param name="Stage">0 where there is none.</param>
/// <param name="Mode">As the battle itself counts modes.</param>
/// <param name="ReturnScreen">Where the player comes back to.</param>
internal sealed record PreparedBattle(int Stage, int Mode, UIEnum ReturnScreen)
{
    /// <summary>Whether support items come along.</summary>
    public bool TakesItems { get; init; }

    /// <summary>Whether it is a mission of the campaign, with its stars and its price.</summary>
    public bool IsMission => Mode == (int)ReportGameMode.LevelMode;

    public UserItemData Price { get; init; } = new(EnergyControl.EnergyID, 0);

    public Mission? Mission => MissionDictionary.Contain(Stage) ? MissionDictionary.GetParam(Stage) : null;

    /// <param name="level">Of the endless lane.</param>
    public static PreparedBattle Find(ReportGameMode mode, int level) => mode switch
    {
        ReportGameMode.NewInfinity => new(NewInfinityControl.I.GetCurConfig()?.TargetMission ?? 0, StageConstData.NewInfinityModel, UIEnum.NewInfinityUI),
        ReportGameMode.InfinityMode => new(InfinityStageDictionary.GetParam(ChallengeControl.I.GetInfinityLastDif())?.missionId ?? 0, (int)mode, UIEnum.InfinityMode),
        ReportGameMode.Interminable => new(level, (int)mode, UIEnum.EndlessMainUI) { TakesItems = true },
        _ => new(HomeDataCenter.CurMission?.id ?? 0, (int)ReportGameMode.LevelMode, UIEnum.SelectMissionUI)
        {
            TakesItems = true,
            Price = new UserItemData(EnergyControl.EnergyID, EnergyControl.GetCurEnergyCost()),
        },
    };

    /// <summary>What it can bring.</summary>
    public UserItemData[] GetLoot() => Mode == (int)ReportGameMode.Interminable
        ? ItemDropHelper.TowValue2ItemWithoutSame(EndlessLevelDictionary.GetParam(Stage)?.rewardLst ?? [])
        : ItemDropHelper.ParseToUserItemDataWithoutSame(Mission?.resourcespreview ?? "");

    /// <returns>False when the player cannot pay; he sees where to get more.</returns>
    public bool TryPay() => Price.Num == 0 || EnergyControl.Instance.UsedEnergy(Price.Num);
}
