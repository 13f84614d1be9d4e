using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The resource challenge for gold: waves without end, each tougher than the one before, until the time is over.</summary>
public sealed class Model21Control : TimedModelControl<Model21Control>
{
    private const int EndlessWaves = 9_999_999;
    private const float SecondsToTeam = 1;
    private const int TidyGold = 100;

    private float hpCoe = 1;

    protected override IEnumerator IE_NewWave()
    {
        yield return OfferBuffs(LongOfferPause);
        if (!IsRunning() || StageConstData.EndWave || StageConstData.C_Stage is not { enemyTeamIDs: { Length: > 0 } waves })
            yield break;
        CountWave();
        hpCoe += ConfigMgr.Instance.constSettingConfig.GoldEnemyUpdateFactor / 1000f;
        var drawn = Utils_Random.GetRandom(waves);
        yield return FlyWave(new ChildWaveArray { ATKCoe = drawn.ATKCoe, HpCoe = hpCoe, ChildWaves = drawn.ChildWaves }, 0, SecondsToTeam);
    }

    protected override void ShowPassResult()
    {
        ReportPass();
        ShowResult<RSChallengeWinUI>();
    }

    protected override void ShowFailResult()
    {
        ReportFail();
        ShowResult<DefeatUI>(new List<UserTempPackage>());
    }

    // Called again just before the result, because the ship still collects gold after the last enemy has died.
    private protected override IEnumerable<UserItemData> CountRewards()
        => RaiseGold(ChallengeLoot.Count(ResourceChallengeControl.I.CurChallenge, StageConstData.BattleGoldNum, TidyGold));

    private protected override void NotePass() => ResourceChallengeControl.I.PassChallenge();

    private protected override void ChooseWaves()
    {
        hpCoe = 1;
        WaveCount = EndlessWaves;
    }
}
