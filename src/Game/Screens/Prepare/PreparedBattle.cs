namespace Proj_pavik.UI.MainMenu;

/// <summary>The battle that the player prepares in <see cref="FightPrepareUI"/>.</summary>
/// <param name="StageId">The id of the stage, or 0 if there is none.</param>
internal sealed record PreparedBattle(BattleModeRules Rules, int StageId)
{
    public UserItemData Price { get; } = new(EnergyControl.EnergyID, Rules.IsCampaign ? EnergyControl.GetCurEnergyCost() : 0);

    public Mission? Mission => MissionDictionary.Contain(StageId) ? MissionDictionary.GetParam(StageId) : null;

    /// <summary>The level of the endless lane, or null for any other battle.</summary>
    public EndlessLevel? EndlessLevel => EndlessLevelDictionary.Contain(StageId) ? EndlessLevelDictionary.GetParam(StageId) : null;

    /// <summary>Returns the rewards that the battle can bring.</summary>
    public UserItemData[] GetLoot()
    {
        if (EndlessLevel is { } level)
            return ItemDropHelper.TowValue2ItemWithoutSame(level.rewardLst);
        if (Rules.ShowsBoxCount)
            return [.. ChallengeControl.I.GetWinnableInfinityBoxIds().Select(static box => new UserItemData(box, 1))];
        return ItemDropHelper.ParseToUserItemDataWithoutSame(Mission?.resourcespreview ?? "");
    }

    /// <returns>False if the player can't pay. The player then sees where to get more energy.</returns>
    public bool TryPay() => Price.Num == 0 || EnergyControl.Instance.UsedEnergy(Price.Num);
}
