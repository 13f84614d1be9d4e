using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The resource challenge for gold: waves without end, each tougher than the one before, until the time is over.</summary>
public sealed class Model21Control : TimedModelControl<Model21Control>
{
    private const int EndlessWaveCount = 9_999_999;
    private const float TeamDelaySeconds = 1;
    private const int GoldRoundingStep = 100;

    private float hpCoe = 1;

    protected override IEnumerator IE_NewWave()
    {
        yield return OfferBuffs(LongBuffOfferPauseSeconds);
        if (!IsBattleRunning() || StageConstData.EndWave || StageConstData.C_Stage is not { enemyTeamIDs: { Length: > 0 } waves })
            yield break;
        AdvanceWaveIndex();
        hpCoe += ConfigMgr.Instance.constSettingConfig.GoldEnemyUpdateFactor / 1000f;
        var drawn = Utils_Random.GetRandom(waves);
        yield return RunWave(new ChildWaveArray { ATKCoe = drawn.ATKCoe, HpCoe = hpCoe, ChildWaves = drawn.ChildWaves }, 0, TeamDelaySeconds);
    }

    protected override void ShowPassResult()
    {
        ReportPassToStatistics();
        ShowResult<RSChallengeWinUI>();
    }

    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        ShowResult<DefeatUI>(new List<UserTempPackage>());
    }

    // Called again just before the result, because the ship still collects gold after the last enemy has died.
    private protected override IEnumerable<UserItemData> CalculateRewards()
        => ApplyGoldFactor(ChallengeLoot.CalculateRewards(ResourceChallengeControl.I.CurChallenge, StageConstData.BattleGoldNum, GoldRoundingStep));

    private protected override void RecordPass() => ResourceChallengeControl.I.PassChallenge();

    private protected override void ChooseWaves()
    {
        hpCoe = 1;
        WaveCount = EndlessWaveCount;
    }
}
