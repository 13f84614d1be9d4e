using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A battle of an event, which pays for each condition that is met.</summary>
public sealed class Model16Control : ModelBaseControl<Model16Control>
{
    private const int TextsBefore = 2;
    private const int TextsOfCondition = 4;

    // A condition, its value, an item and how many.
    private static IEnumerable<int[]> Conditions
        => StageDataManager.extraInfo.Skip(TextsBefore).Chunk(TextsOfCondition).Where(static texts => texts.Length == TextsOfCondition)
            .Select(static texts => texts.Select(Utils_Mathf.StrToInt).ToArray());

    // Winning needs no star of its own.
    public override void MakeReady(Mission? mission)
        => StageDataManager.EvaluateInfos = [.. Conditions.Where(static values => values[0] > 0).Select(static values => new EvaluateInfo(values[0], values[1]))];

    protected override void ShowPassResult()
    {
        SetRewards(CountRewards());
        ReportPass();
        ShowResult<WinUI>(TempDataManager.Instance.GetMyTempPackages(), StageId);
    }

    protected override void ShowFailResult()
    {
        SetRewards([]);
        ReportFail();
        ShowResult<DefeatUI>(TempDataManager.Instance.GetMyTempPackages());
    }

    private static void SetRewards(List<UserItemData> rewards)
    {
        var waiting = TempDataManager.Instance;
        waiting.AddTempPackages(rewards, keepPending: false);
        waiting.AddTempPackages(BattleDropControl.I.GetLevelDrops(), keepPending: true);
        waiting.MergePackages();
        waiting.MulTargetValue(Currency.Gold, StageConstData.pilotUpFactor);
    }

    private static List<UserItemData> CountRewards()
        => [.. Conditions.Where(static values => EvaluateInfo.CheckPassInfo(values[0], values[1])).Select(static values => new UserItemData(values[2], values[3]))];
}
