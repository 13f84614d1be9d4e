namespace Proj_pavik.UI.MainMenu;

/// <summary>The battle that <see cref="FightPrepareUI"/> leads to.</summary>
/// <param name="Stage">0 where there is none.</param>
internal sealed record PreparedBattle(BattleModeRules Rules, int Stage)
{
    public UserItemData Price { get; } = new(EnergyControl.EnergyID, Rules.IsMission ? EnergyControl.GetCurEnergyCost() : 0);

    public Mission? Mission => MissionDictionary.Contain(Stage) ? MissionDictionary.GetParam(Stage) : null;

    /// <summary>In the endless lane.</summary>
    public EndlessLevel? Level => EndlessLevelDictionary.Contain(Stage) ? EndlessLevelDictionary.GetParam(Stage) : null;

    /// <summary>What it can bring.</summary>
    public UserItemData[] GetLoot() => Level is { } level
        ? ItemDropHelper.TowValue2ItemWithoutSame(level.rewardLst)
        : Rules.ShowBoxes ? [.. ChallengeControl.I.GetInfinityLoot().Select(static box => new UserItemData(box, 1))]
        : ItemDropHelper.ParseToUserItemDataWithoutSame(Mission?.resourcespreview ?? "");

    /// <returns>False when the player cannot pay; he sees where to get more.</returns>
    public bool TryPay() => Price.Num == 0 || EnergyControl.Instance.UsedEnergy(Price.Num);
}
