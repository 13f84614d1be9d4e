using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The hunt for a boss of the campaign.</summary>
public sealed class Model2Control : ModelBaseControl<Model2Control>
{
    public Model2Control() => StartKey = "Model2Start";

    private static IReadOnlyList<UserItemData> FirstKill => ItemDropHelper.ParseToUserItemData(ChallengeControl.I.GetBossFirstKill()?.rewardLst.FirstOrDefault() ?? "");

    protected override void ShowPassResult()
    {
        var rewards = TempDataManager.Instance;
        rewards.AddTempPackages(ChallengeControl.I.CheckBossFirstKill() ? FirstKill : ItemDropManager.Instance.CalSettlementItem(1), keepPending: false);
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
}
