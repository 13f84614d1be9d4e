using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The resource challenge for equipment: a ship without guns has to survive until the time is over.</summary>
public sealed class Model22Control : TimedModelControl<Model22Control>
{
    protected override IEnumerator IE_NewWave()
    {
        yield return OfferBuffs(LongBuffOfferPauseSeconds);
        if (!IsBattleRunning() || StageConstData.EndWave || StageConstData.C_Stage is not { } stage)
            yield break;
        AdvanceWaveIndex();

        // After the last wave, the battle goes on until the time is over.
        if (WaveIndex >= stage.enemyTeamIDs.Length)
            yield break;
        SetWaveDrops(stage);
        yield return RunWave(stage.enemyTeamIDs[WaveIndex], 0, stage.WaitTimes.ElementAtOrDefault(WaveIndex));
    }

    protected override void ShowPassResult()
    {
        ReportPassToStatistics();
        ShowResult<RSChallengeWinUI>();
    }

    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        ShowResult<ChallengeDefeatUI>();
    }

    private protected override IEnumerable<UserItemData> CalculateRewards()
    {
        var health = StageDataManager.RuntimePlayer is { } ship ? MathF.Ceiling(ship.GetHPPer()) : 0;
        return ApplyGoldFactor(ChallengeLoot.CalculateRewards(ResourceChallengeControl.I.CurChallenge, health / 100));
    }

    private protected override void RecordPass() => ResourceChallengeControl.I.PassChallenge();
}
