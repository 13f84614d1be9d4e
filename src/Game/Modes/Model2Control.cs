using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The hunt for a boss of the campaign.</summary>
public sealed class Model2Control : ModelBaseControl<Model2Control>
{
    private static IReadOnlyList<UserItemData> FirstKill => ItemDropHelper.ParseToUserItemData(ChallengeControl.I.GetBossFirstKill()?.rewardLst.FirstOrDefault() ?? "");

    protected override void ShowPassResult()
    {
        var rewards = TempDataManager.Instance;
        rewards.AddTempPackages(ChallengeControl.I.CheckBossFirstKill() ? FirstKill : ItemDropManager.Instance.CalSettlementItem(1), keepPending: false);
        rewards.MergePackages();
        ChallengeControl.I.WinBoss();
        ReportPass();
        ShowResult<WinUI>(rewards.GetMyTempPackages());
    }

    protected override void ShowFailResult()
    {
        ReportFail();
        ShowResult<ChallengeDefeatUI>();
    }
}
