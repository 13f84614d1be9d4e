using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A battle in an event of a voyage. The player gets a reward for each condition that is fulfilled.</summary>
public sealed class Model16Control : ModelBaseControl<Model16Control>
{
    private const int FirstConditionIndex = 2;
    private const int TextsPerCondition = 4;

    // The conditions of this battle. Each has four numbers: its type, its target, the item that it pays, and how many of it.
    private static IEnumerable<int[]> Conditions
        => StageDataManager.extraInfo.Skip(FirstConditionIndex).Chunk(TextsPerCondition).Where(static texts => texts.Length == TextsPerCondition)
            .Select(static texts => texts.Select(Utils_Mathf.StrToInt).ToArray());

    public override void PrepareBattle(Mission? mission)
    {
        // Type 0 is the condition to win the battle, which needs no star of its own.
        var starConditions = Conditions.Where(static values => values[0] > 0);
        StageDataManager.EvaluateInfos = [.. starConditions.Select(static values => new EvaluateInfo(values[0], values[1]))];
    }

    protected override void ShowFailResult()
    {
        var waiting = TempDataManager.Instance;
        waiting.AddTempPackages(BattleDropControl.I.GetLevelDrops(), keepPending: false);
        waiting.MergePackages();
        waiting.MulTargetValue(Currency.Gold, ItemDropManager.GoldFactor);
        ReportFailToStatistics();
        ShowResult<DefeatUI>(waiting.GetMyTempPackages());
    }

    private protected override IEnumerable<UserItemData> CalculateRewards()
    {
        var fulfilled = Conditions.Where(static values => EvaluateInfo.CheckPassInfo(values[0], values[1]));
        var rewards = fulfilled.Select(static values => new UserItemData(values[2], values[3]));
        return ApplyGoldFactor(rewards.Concat(BattleDropControl.I.GetLevelDrops()));
    }
}
