using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A battle of an event, which pays for each condition that is met.</summary>
public sealed class Model16Control : ModelBaseControl<Model16Control>
{
    private const int Gold = 1001;
    private const int TextsBefore = 2;
    private const int TextsOfCondition = 4;

    public Model16Control() => StartKey = "Model16Start";

    protected override void ShowPassResult()
    {
        SetRewards(CountRewards());
        base.ShowPassResult();
        ShowResult<WinUI>(TempDataManager.Instance.GetMyTempPackages(), StageId);
    }

    protected override void ShowFailResult()
    {
        SetRewards([]);
        base.ShowFailResult();
        ShowResult<DefeatUI>(TempDataManager.Instance.GetMyTempPackages());
    }

    protected override void EndModel(int settleArgument) => GoHome();

    private static void SetRewards(List<UserItemData> rewards)
    {
        var waiting = TempDataManager.Instance;
        waiting.AddTempPackages(rewards, keepPending: false);
        waiting.AddTempPackages(BattleDropControl.I.GetLevelDrops(), keepPending: true);
        waiting.MergePackages();
        waiting.MulTargetValue(Gold, StageConstData.pilotUpFactor);
    }

    // A condition, its value, an item and how many.
    private static List<UserItemData> CountRewards()
        => [.. from texts in StageDataManager.extraInfo.Skip(TextsBefore).Chunk(TextsOfCondition)
               where texts.Length == TextsOfCondition
               let values = texts.Select(Utils_Mathf.StrToInt).ToArray()
               where EvaluateInfo.CheckPassInfo(values[0], values[1])
               select new UserItemData(values[2], values[3])];
}
