using System.Collections;

namespace Proj_pavik;

/// <summary>Plays single waves and teams for developers. It waits until it is told which.</summary>
public sealed class TestModelControl : ModelBaseControl<TestModelControl>
{
    private const int Resting = -2;
    private const float OfferPause = 0.5f;
    private const int FirstStage = 1001;
    private const int EndlessWaves = 9999999;
    private const float EndlessPause = 2;
    private const int WavesToOffer = 5;

    private static readonly BaseAction[] Offer = [new("BA_AddBattleBuff", "0", "1", "3")];

    private bool singleTeam;
    private bool singleTeamDone;
    private int firstTeam;
    private int[] vibes = [];
    private bool fakeEndless;
    private ChildWaveArray[] stageWaves = [];
    private float fakeAtkCoe = 1;
    private float fakeHpCoe = 1;

    public TestModelControl() => StartKey = "TestModel";

    public override void InitModel()
    {
        Reset();
        WaveIndex = Resting;
        (fakeEndless, fakeAtkCoe, fakeHpCoe) = (false, 1, 1);
        foreach (var ship in ShipShowDataDictionary.GetParamList())
            foreach (var level in Interpreter_BA.levels)
                if (PlayerShipWeaponDictionary.GetParam((ship.id * 10) + level) is { } form)
                    AssetLoader.Instance.AsyncAddPrefabToDic("Ship_Player/" + form.Prefab, null);
        OnModel_Start();
    }

    /// <summary>Plays a stage from one of its waves on.</summary>
    /// <param name="stageId">-1 ends what is being played.</param>
    /// <param name="wave">From 1.</param>
    /// <param name="firstTeam">Teams of each wave that are left out.</param>
    /// <param name="singleTeam">Only that team, once.</param>
    /// <param name="stage">In place of the row.</param>
    public void SetLevelAndWave(int stageId, int wave, int firstTeam, bool singleTeam, Stage? stage)
    {
        StopWaves();
        Stage_EnemyControl.ClearAllEnemy();
        (this.firstTeam, this.singleTeam, singleTeamDone) = (firstTeam, singleTeam, false);
        WaveIndex = Resting;
        if (stageId == -1 || (stage ?? StageDictionary.GetParam(stageId)) is not { } played)
            return;
        StageConstData.C_Stage = played;
        Begin(wave + Resting, played.enemyTeamIDs.Length);
    }

    /// <summary>Plays any waves of all stages, ever stronger.</summary>
    public void SetFakeEndless()
    {
        if (fakeEndless)
            return;
        SetLevelAndWave(-1, 0, 0, false, null);
        fakeEndless = true;
        stageWaves = [.. StageDictionary.GetParamList().SelectMany(static stage => stage.enemyTeamIDs)];
        StageConstData.C_Stage = StageDictionary.GetParam(FirstStage);
        Begin(0, EndlessWaves);
    }

    protected override IEnumerator IE_NewWave()
    {
        if (singleTeam && singleTeamDone)
            yield break;
        singleTeamDone = singleTeam;
        yield return OfferBuffs(OfferPause);
        WaveIndex++;
        if (WaveIndex < 0)
        {
            // What begins then takes the place of this wave.
            yield return null;
            TestBattle.Play();
            yield break;
        }

        if (WaveIndex >= WaveCount || StageConstData.C_Stage is not { } stage)
            yield break;
        if (stage.dropinfos.ElementAtOrDefault(WaveIndex) is { } drops)
            ItemDropManager.Instance.InitBattleDrop(drops);
        var wave = fakeEndless ? DrawWave() : stage.enemyTeamIDs[WaveIndex];
        BeginWave(wave, fakeEndless ? 0 : vibes.ElementAtOrDefault(WaveIndex), firstTeam);
        yield return EnemyShips.Load(wave);
        yield return Wait.Seconds(fakeEndless ? EndlessPause : stage.WaitTimes.ElementAtOrDefault(WaveIndex));
        SetStrength(wave);
        yield return SendTeams(wave, firstTeam, singleTeam ? firstTeam : int.MaxValue);
    }

    // There is nothing to win, so no window tells what was lost.
    protected override void ShowFailResult()
    {
        base.ShowFailResult();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
    }

    protected override void EndModel(int settleArgument) => GoHome();

    private void Begin(int wave, int waves)
    {
        (WaveIndex, WaveCount, vibes) = (wave, waves, GetVibes(StageConstData.C_Stage));
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_NewWave, WaveIndex, WaveCount, -1);
        NewWave();
    }

    private ChildWaveArray DrawWave()
    {
        fakeAtkCoe += 0.1f;
        fakeHpCoe++;
        if (WaveIndex % WavesToOffer == 0)
            BattleActionInterpreter.InterpreterBaseActions(StageDataManager.RuntimePlayer, Offer);
        return new ChildWaveArray { ATKCoe = fakeAtkCoe, HpCoe = fakeHpCoe, ChildWaves = Utils_Random.GetRandom(stageWaves).ChildWaves };
    }
}
