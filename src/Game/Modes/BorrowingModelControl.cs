using System.Collections;

namespace Proj_pavik;

/// <summary>The base of modes whose waves borrow their enemies from the campaign.</summary>
public abstract class BorrowingModelControl<T> : TimedModelControl<T> where T : BorrowingModelControl<T>, new()
{
    private const int WavesOfGroup = 10_000;

    /// <summary>The rows of <see cref="InfinityWave"/> that are flown.</summary>
    private protected abstract int Group { get; }

    protected override IEnumerator IE_NewWave()
    {
        if (StageConstData.EndWave)
            yield break;
        CountWave();
        StageConstData.SetStageData(StrConst.CurrentWaveIndex, WaveIndex);
        var row = FindWave(WaveIndex);
        if (row is { overBuff.Length: > 0 })
            BattleBuffControl.I.SetInfinityBFData(row.overBuff);
        NoteWaveEnd(FindWave(WaveIndex - 1));
        if (WaveIndex >= WaveCount)
        {
            EndWaves();
            yield break;
        }

        yield return OfferBuffs(LongOfferPause);
        if (!IsRunning())
            yield break;
        if (WaveIndex > 0)
            StageDataManager.RuntimePlayer?.TriggerListener(EventEnum.WaveEnd, StageDataManager.RuntimePlayer);

        // A wave that nobody can say anything about counts as over.
        yield return LoadAndFlyWave(row is null ? new ChildWaveArray() : Draw(row));
    }

    /// <summary>What a wave brings once it is over; none before the first.</summary>
    private protected virtual void NoteWaveEnd(InfinityWave? wave) { }

    /// <summary>Flies at the place of that stage.</summary>
    /// <param name="waves">By default as many as the stage has.</param>
    private protected void Choose(int stageId, int? waves = null)
    {
        StageConstData.C_Stage = StageDictionary.GetParam(stageId) ?? StageConstData.C_Stage;
        WaveCount = waves ?? StageConstData.C_Stage?.waveCount ?? 0;
    }

    private static ChildWaveArray Draw(InfinityWave row)
    {
        var teams = ChallengeControl.I.SetChildWavesByWave(row) ?? StageDictionary.GetParam(FirstStage)?.enemyTeamIDs.FirstOrDefault();
        return new ChildWaveArray { ATKCoe = row.atkImprove, HpCoe = row.hpImprove, ChildWaves = teams?.ChildWaves ?? [] };
    }

    private InfinityWave? FindWave(int index) => InfinityWaveDictionary.GetParam(Group * WavesOfGroup + index);
}
