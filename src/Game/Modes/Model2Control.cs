using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The hunt for a boss of the campaign.</summary>
public sealed class Model2Control : ModelBaseControl<Model2Control>
{
    private bool isFirstKill;

    private static IReadOnlyList<UserItemData> FirstKill
        => ItemDropHelper.ParseToUserItemData(ChallengeControl.I.GetBossFirstKill()?.rewardLst.FirstOrDefault() ?? "");

    public override void MakeReady(Mission? mission) => isFirstKill = ChallengeControl.I.CheckBossFirstKill();

    protected override void ShowFailResult()
    {
        ReportFail();
        ShowResult<ChallengeDefeatUI>();
    }

    private protected override IEnumerable<UserItemData> CountRewards() => isFirstKill ? FirstKill : base.CountRewards();

    private protected override void NotePass() => ChallengeControl.I.WinBoss();
}
