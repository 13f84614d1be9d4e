using System.Collections;

namespace Proj_pavik;

/// <content>The waves, and what the death of an enemy brings.</content>
public abstract partial class ModelBaseControl<T>
{
    /// <summary>Seconds from the announcement of a wave that has to be loaded to its first team.</summary>
    internal const float PauseBeforeWave = 2;

    private const float OfferPause = 0.33f;
    private const int Thousand = 1000;
    private const int FullScore = 10000;

    private int littleWaveLeft;
    private int littleWaveCount;
    private int[] waveVibes = [];
    private Routine? waveRoutine;

    public int WaveCount { get; protected set; }

    /// <summary>-1 before the first wave.</summary>
    public int WaveIndex { get; protected set; } = -1;

    /// <summary>How much of the battle is done, from 0 to 1.</summary>
    public float GetProgress()
        => WaveCount == 0 || littleWaveCount == 0 ? 0 : (WaveIndex + 1 - (littleWaveLeft / (float)littleWaveCount)) / WaveCount;

    /// <summary>The battle begins.</summary>
    public virtual void InitModel()
    {
        Reset();
        ChooseWaves();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, -1, WaveCount, -1);
        OnModel_Start();
    }

    /// <summary>The place to choose others than those of the stage.</summary>
    private protected virtual void ChooseWaves() { }

    private protected void Reset()
    {
        StopRoutines();
        var stage = StageConstData.C_Stage;
        (isDecided, isResultDue) = (false, false);
        paid.Clear();
        WaveIndex = -1;
        (littleWaveLeft, littleWaveCount) = (0, 0);
        WaveCount = stage?.waveCount ?? 0;
        waveVibes = GetVibes(stage);
        MultiKillEffectControl.I.InitMultiKillStage();
    }

    /// <summary>Each wave's banner. Where the stage names none, the last one warns.</summary>
    private protected static int[] GetVibes(Stage? stage)
        => stage is null or { Vibe.Length: > 0 } ? stage?.Vibe ?? [] : [.. stage.enemyTeamIDs.Select((_, wave) => wave == stage.enemyTeamIDs.Length - 1 ? 1 : 0)];

    /// <summary>Goes on to the next wave, or to the end of the battle.</summary>
    protected void NewWave() => waveRoutine = Run(IE_NewWave());

    private protected void StopWaves() => waveRoutine?.Stop();

    /// <summary>The steps of one wave.</summary>
    protected virtual IEnumerator IE_NewWave()
    {
        yield return OfferBuffs(OfferPause);

        // The battle may have been lost meanwhile.
        if (!IsRunning())
            yield break;
        CountWave();
        var stage = StageConstData.C_Stage;
        if (WaveIndex >= WaveCount || stage is null)
        {
            yield return ClearStage(stage);
            yield break;
        }

        TakeDrops(stage);
        var wave = stage.enemyTeamIDs.ElementAtOrDefault(WaveIndex) ?? new ChildWaveArray();
        yield return FlyWave(wave, waveVibes.ElementAtOrDefault(WaveIndex), stage.WaitTimes.ElementAtOrDefault(WaveIndex) is >= 1 and var seconds ? seconds : null);
    }

    /// <summary>Each wave begins with it, whatever the mode then sends.</summary>
    private protected void CountWave()
    {
        WaveIndex++;
        // Nothing of it is done yet, however long an offer holds it back.
        littleWaveLeft = littleWaveCount;
        StageDataManager.CurWave = WaveIndex;
        CLog.GameModelLog("新的波次：" + WaveIndex);
    }

    /// <summary>Announces a wave, and sends it.</summary>
    /// <param name="pause">Seconds between the two; none for the same frame.</param>
    private protected IEnumerator FlyWave(ChildWaveArray wave, int vibe, float? pause)
    {
        BeginWave(wave, vibe);
        if (pause is { } seconds)
            yield return Wait.Seconds(seconds);
        SetStrength(wave);
        yield return SendTeams(wave);
    }

    /// <summary>The same for enemies of whom nobody knew when the battle was loaded.</summary>
    private protected IEnumerator LoadAndFlyWave(ChildWaveArray wave)
    {
        BeginWave(wave, 0);
        var ships = Run(EnemyShips.Load(wave));
        yield return Wait.Seconds(PauseBeforeWave);
        yield return ships;
        SetStrength(wave);
        yield return SendTeams(wave);
    }

    /// <summary>The next wave waits until the player has chosen.</summary>
    private protected static IEnumerator OfferBuffs(float pause)
    {
        if (!StageConstData.ShowBF || !StageConstData.BFStage)
            yield break;
        yield return Wait.Seconds(pause);

        // A fallen ship can take nothing, and a lost battle offers nothing.
        yield return AwaitShip();
        if (!IsRunning())
            yield break;
        BattleBuffControl.I.ShowBattleBuffUI();
        yield return Wait.Seconds(pause);
        while (StageConstData.ShowBF && StageConstData.BFStage)
            yield return null;
    }

    /// <summary>What enemies of the wave leave behind.</summary>
    private protected void TakeDrops(Stage stage)
    {
        if (stage.dropinfos.ElementAtOrDefault(WaveIndex) is { } drops)
            ItemDropManager.Instance.InitBattleDrop(drops);
        else
            ItemDropManager.Instance.ClearBattleItemData();
    }

    /// <summary>Enemies read it when they are made.</summary>
    private protected static void SetStrength(ChildWaveArray wave)
    {
        StageConstData.SetStageData(StrConst.EnemyATKCoe, (int)(wave.ATKCoe * Thousand));
        StageConstData.SetStageData(StrConst.EnemyHPCoe, (int)(wave.HpCoe * Thousand));
    }

    /// <param name="skipped">Teams that count as gone already.</param>
    private protected void BeginWave(ChildWaveArray wave, int vibe, int skipped = 0)
    {
        littleWaveCount = wave.ChildWaves.Length;
        littleWaveLeft = littleWaveCount - skipped;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, WaveIndex, WaveCount, vibe);
    }

    /// <summary>Brings one team after the other, as long as the battle runs.</summary>
    private protected IEnumerator SendTeams(ChildWaveArray wave, int first = 0, int last = int.MaxValue)
    {
        // Nobody would report the end of a wave in which nobody comes.
        if (littleWaveLeft <= 0)
        {
            yield return null;
            NewWave();
            yield break;
        }

        for (var i = first; i < wave.ChildWaves.Length && i <= last && IsRunning(); i++)
        {
            var team = wave.ChildWaves[i];
            CLog.GameModelLog("波次生成怪物组：" + team.EnemyTeamID);
            Stage_EnemyControl.InsEnemyTeam(team.EnemyTeamID);
            if (i + 1 == wave.ChildWaves.Length)
                yield break;
            if (team.WaitTime >= 0)
            {
                yield return Wait.Seconds(team.WaitTime);
                continue;
            }

            while (littleWaveCount - littleWaveLeft <= i && IsRunning())
                yield return null;
        }
    }

    private protected static bool IsRunning() => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle);

    // Who has fallen comes back, or has lost.
    private static IEnumerator AwaitShip()
    {
        while (IsRunning() && StageDataManager.RuntimePlayer is { shipAlive: not ShipAliveEnum.Alive })
            yield return null;
    }

    /// <summary>No wave is left: the battle is won.</summary>
    private protected IEnumerator ClearStage(Stage? stage)
    {
        littleWaveLeft = littleWaveCount;
        yield return AwaitShip();
        if (GlobalConstData.SetBattleStatus(BattleEnum.GameClear))
            yield return FinishStage(stage);
    }

    /// <summary>The win counts, the ship leaves, and then comes the result.</summary>
    private protected IEnumerator FinishStage(Stage? stage)
    {
        // Bullets still fly, but what is won stays won.
        StageDataManager.RuntimePlayer?.SwitchDivineShield(true);
        // The last enemy's end fills this frame.
        yield return null;
        CLog.GameModelLog("关卡清关，准备结算");
        SettlePass();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Finish);
        yield return Wait.Seconds(stage?.EndWaitTimes ?? 0);
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.GameClear))
            yield break;
        CLog.GameModelLog("关卡清关，OnModel_Pass");
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass, Rules.NameStage(StageId));
        Player.ClearBeforeBattleFinish();
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
    }

    private void OnModel_LittleWaveFinish(object?[]? args)
    {
        littleWaveLeft--;
        CLog.GameModelLog($"小波完成：{littleWaveCount - littleWaveLeft}");
        if (littleWaveLeft == 0 && IsRunning())
            NewWave();
        StageConstData.BattleScore = Math.Max(0, (int)(GetProgress() * FullScore));
    }

    private void OnEnemy_Die(object?[]? args)
    {
        const string Event = MyGlobalEventType.OnEnemy_Die;
        if (!args.Read<bool>(1, Event))
            return;
        var position = args.Read<Vector3>(0, Event);
        ItemDropManager.Instance.CalEnemyDie(position);
        if (Rules.DropsGold)
            ItemDropManager.Instance.InsGoldItem(position);
        if (args.Read<bool>(2, Event))
            StageConstData.KillEnemyCount++;
        BattleDropControl.I.FlyToTarget(BattleDropControl.I.GetDrops(BattleDropType.EnemyDead), position, 2, 8, 24, 2, 4, 2, 0.8f);
        if (args is [_, _, _, int id, ..] && EnemyConfigDictionary.Contain(id) && EnemyConfigDictionary.GetParam(id) is { Targetable: 1 } enemy)
            CountFallen(enemy);
    }

    /// <summary>An enemy has fallen that counts.</summary>
    private protected virtual void CountFallen(EnemyConfig enemy) => MultiKillEffectControl.I.AddMultiKillScore(enemy.Risk);
}
