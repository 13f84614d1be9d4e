using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The hunt for a boss of the campaign.</summary>
public sealed class Model2Control : ModelBaseControl<Model2Control>
{
    public Model2Control() => StartKey = "Model2Start";

    protected override void ShowPassResult()
    {
        var rewards = TempDataManager.Instance;
        rewards.AddTempPackages(ChallengeControl.I.CheckBossFirstKill() ? ReadFirstKill() : ItemDropManager.Instance.CalSettlementItem(1), keepPending: false);
        rewards.MergePackages();
        ChallengeControl.I.WinBoss();
        base.ShowPassResult();
        ShowResult<WinUI>(rewards.GetMyTempPackages());
    }

    protected override void ShowFailResult()
    {
        base.ShowFailResult();
        ShowResult<ChallengeDefeatUI>();
    }

    protected override void EndModel(int settleArgument) => GoHome(2);

    private static List<UserItemData> ReadFirstKill()
        => [.. from entry in (ChallengeControl.I.GetBossFirstKill()?.rewardLst.FirstOrDefault() ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries)
               let values = entry.Split('-')
               where values.Length >= 2
               select new UserItemData(Utils_Mathf.StrToInt(values[0]), Utils_Mathf.StrToInt(values[1]))];
}
