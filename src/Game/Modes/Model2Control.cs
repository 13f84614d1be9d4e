/*
 * Pays the first-kill reward instead of the base rewards if the boss was still unbeaten when the
 * battle was prepared, and reports each win to ChallengeControl.
 */
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The hunt for a boss of the campaign.</summary>
public sealed class Model2Control : ModelBaseControl<Model2Control>
{
    private bool isFirstKill;

    private static IReadOnlyList<UserItemData> FirstKillRewards
        => ItemDropHelper.ParseToUserItemData(ChallengeControl.I.GetBossFirstKill()?.rewardLst.FirstOrDefault() ?? "");

    /// <summary>
    /// Remembered before the battle, so that WinBoss cannot change which reward CalculateRewards
    /// picks.
    /// </summary>
    public override void PrepareBattle(Mission? mission) => isFirstKill = ChallengeControl.I.CheckBossFirstKill();

    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        ShowResult<ChallengeDefeatUI>();
    }

    private protected override IEnumerable<UserItemData> CalculateRewards() => isFirstKill ? FirstKillRewards : base.CalculateRewards();

    private protected override void RecordPass() => ChallengeControl.I.WinBoss();
}
