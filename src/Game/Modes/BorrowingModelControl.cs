using System.Collections;

namespace Proj_pavik;

/// <summary>The base of modes whose waves borrow their enemies from the campaign.</summary>
public abstract class BorrowingModelControl<T> : TimedModelControl<T> where T : BorrowingModelControl<T>, new()
{
    private const int WavesOfGroup = 10_000;
    private const int FirstStage = 1001;
    private const float SecondsToTeam = 2;

    /// <summary>The rows of <see cref="InfinityWave"/> that are flown.</summary>
    private protected abstract int Group { get; }

    protected override IEnumerator IE_NewWave()
    {
        if (StageConstData.EndWave)
            yield break;
        WaveIndex++;
        StageDataManager.CurWave = WaveIndex;
        StageConstData.SetStageData(StrConst.CurrentWaveIndex, WaveIndex);
        CLog.GameModelLog("新的波次：" + WaveIndex);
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
        var wave = row is null ? new ChildWaveArray() : Draw(row);
        BeginWave(wave, 0);
        var ships = Run(EnemyShips.Load(wave));
        yield return Wait.Seconds(SecondsToTeam);
        yield return ships;
        SetStrength(wave);
        yield return SendTeams(wave);
    }

    /// <summary>What a wave brings once it is over; none before the first.</summary>
    private protected virtual void NoteWaveEnd(InfinityWave? wave) { }

    /// <summary>Flies the place and the waves of that stage.</summary>
    private protected void Begin(int stageId, int? waves)
    {
        StageConstData.C_Stage = StageDictionary.GetParam(stageId) ?? StageConstData.C_Stage;
        Reset();
        WaveCount = waves ?? WaveCount;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, -1, WaveCount, -1);
        OnModel_Start();
    }

    private static ChildWaveArray Draw(InfinityWave row)
    {
        var teams = ChallengeControl.I.SetChildWavesByWave(row) ?? StageDictionary.GetParam(FirstStage)?.enemyTeamIDs.FirstOrDefault();
        return new ChildWaveArray { ATKCoe = row.atkImprove, HpCoe = row.hpImprove, ChildWaves = teams?.ChildWaves ?? [] };
    }

    private InfinityWave? FindWave(int index) => InfinityWaveDictionary.GetParam(Group * WavesOfGroup + index);
}
