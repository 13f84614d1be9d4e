using System.Collections;

namespace Proj_pavik;

/// <summary>The base of modes whose waves consist of enemies from random waves of the campaign.</summary>
public abstract class CampaignWaveModelControl<T> : TimedModelControl<T> where T : CampaignWaveModelControl<T>, new()
{
    private const int WaveIdsPerGroup = 10_000;

    /// <summary>The group of rows of <see cref="InfinityWave"/> that describe the waves of this battle.</summary>
    private protected abstract int WaveGroupId { get; }

    protected override IEnumerator IE_NewWave()
    {
        if (StageConstData.EndWave)
            yield break;
        AdvanceWaveIndex();
        StageConstData.SetStageData(StrConst.CurrentWaveIndex, WaveIndex);
        var row = FindWave(WaveIndex);
        if (row is { overBuff.Length: > 0 })
            BattleBuffControl.I.SetInfinityBFData(row.overBuff);
        OnWaveEnded(FindWave(WaveIndex - 1));
        if (WaveIndex >= WaveCount)
        {
            StopWavesAndFinishStage();
            yield break;
        }

        yield return OfferBuffs(LongBuffOfferPauseSeconds);
        if (!IsBattleRunning())
            yield break;
        if (WaveIndex > 0)
            StageDataManager.RuntimePlayer?.TriggerListener(EventEnum.WaveEnd, StageDataManager.RuntimePlayer);

        // A wave without a row has no enemies, so it is over at once.
        yield return LoadAndRunWave(row is null ? new ChildWaveArray() : CreateRandomWave(row));
    }

    /// <summary>Called when a wave is over, to give the player its rewards. Before the first wave, it is called with null.</summary>
    private protected virtual void OnWaveEnded(InfinityWave? wave) { }

    /// <summary>Chooses the stage in which the waves are flown.</summary>
    /// <param name="waves">The number of waves; by default, as many as the stage has.</param>
    private protected void SelectStage(int stageId, int? waves = null)
    {
        StageConstData.C_Stage = StageDictionary.GetParam(stageId) ?? StageConstData.C_Stage;
        WaveCount = waves ?? StageConstData.C_Stage?.waveCount ?? 0;
    }

    private static ChildWaveArray CreateRandomWave(InfinityWave row)
    {
        var teams = ChallengeControl.I.SetChildWavesByWave(row) ?? StageDictionary.GetParam(FirstStageId)?.enemyTeamIDs.FirstOrDefault();
        return new ChildWaveArray { ATKCoe = row.atkImprove, HpCoe = row.hpImprove, ChildWaves = teams?.ChildWaves ?? [] };
    }

    private InfinityWave? FindWave(int index) => InfinityWaveDictionary.GetParam(WaveGroupId * WaveIdsPerGroup + index);
}
