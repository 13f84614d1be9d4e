using System.Collections;

namespace Proj_pavik;

/// <summary>Lets developers play single waves and teams of enemies. Nothing happens until the developer has chosen a wave or a team.</summary>
public sealed class TestModelControl : OnDemandModelControl<TestModelControl>
{
    private const float BuffOfferPauseSeconds = 0.5f;
    private const float FakeEndlessPauseSeconds = 2;
    private const int WavesPerBuffOffer = 5;

    private static readonly BaseAction[] BuffOfferActions = [new("BA_AddBattleBuff", "0", "1", "3")];

    private bool singleTeam;
    private bool singleTeamDone;
    private int firstTeam;
    private int[] waveBannerIds = [];
    private float fakeAtkCoe = 1;
    private float fakeHpCoe = 1;

    public TestModelControl() => StartKey = "TestModel";

    public override void InitModel()
    {
        fakeAtkCoe = 1;
        fakeHpCoe = 1;
        base.InitModel();
    }

    /// <summary>Plays a stage from one of its waves on.</summary>
    /// <param name="stageId">The stage; -1 only ends what is being played.</param>
    /// <param name="wave">The number of the first wave, from 1.</param>
    /// <param name="firstTeam">How many teams are left out at the beginning of each wave.</param>
    /// <param name="singleTeam">Whether to play only one team, and only once: the first one after those that are left out.</param>
    /// <param name="stage">A stage that is played instead of the row; null for the row.</param>
    public void SetLevelAndWave(int stageId, int wave, int firstTeam, bool singleTeam, Stage? stage)
    {
        ReturnToIdle();
        this.firstTeam = firstTeam;
        this.singleTeam = singleTeam;
        if (stageId == -1 || (stage ?? StageDictionary.GetParam(stageId)) is not { } played)
            return;
        StageConstData.C_Stage = played;
        StartAtWave(wave + IdleWaveIndex, played.enemyTeamIDs.Length);
    }

    protected override IEnumerator IE_NewWave()
    {
        if (singleTeam && singleTeamDone)
            yield break;
        singleTeamDone = singleTeam;
        yield return OfferBuffs(BuffOfferPauseSeconds);
        WaveIndex++;
        if (WaveIndex < 0)
        {
            // Waits a frame, so that this wave is no longer being started when TestBattle.Play replaces it with others.
            yield return null;
            TestBattle.Play();
            yield break;
        }

        if (WaveIndex >= WaveCount || StageConstData.C_Stage is not { } stage)
            yield break;
        if (stage.dropinfos.ElementAtOrDefault(WaveIndex) is { } drops)
            ItemDropManager.Instance.InitBattleDrop(drops);
        var wave = IsFakeEndless ? CreateStrongerWaveAndOfferBuffs() : stage.enemyTeamIDs[WaveIndex];
        BeginWave(wave, IsFakeEndless ? 0 : waveBannerIds.ElementAtOrDefault(WaveIndex), firstTeam);
        yield return EnemyShipLoader.Load(wave);
        yield return Wait.Seconds(IsFakeEndless ? FakeEndlessPauseSeconds : stage.WaitTimes.ElementAtOrDefault(WaveIndex));
        SetEnemyStrength(wave);
        yield return SpawnTeams(wave, firstTeam, singleTeam ? firstTeam : int.MaxValue);
    }

    // Test battles have no rewards, so there is no window after a defeat.
    protected override void ShowFailResult()
    {
        ReportFailToStatistics();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
    }

    private protected override void ReturnToIdle()
    {
        firstTeam = 0;
        singleTeam = false;
        singleTeamDone = false;
        base.ReturnToIdle();
    }

    private protected override void StartAtWave(int wave, int waves)
    {
        waveBannerIds = GetWaveBannerIds(StageConstData.C_Stage);
        base.StartAtWave(wave, waves);
    }

    private ChildWaveArray CreateStrongerWaveAndOfferBuffs()
    {
        fakeAtkCoe += 0.1f;
        fakeHpCoe++;
        if (WaveIndex % WavesPerBuffOffer == 0)
            BattleActionInterpreter.InterpreterBaseActions(StageDataManager.RuntimePlayer, BuffOfferActions);
        return new ChildWaveArray { ATKCoe = fakeAtkCoe, HpCoe = fakeHpCoe, ChildWaves = Utils_Random.GetRandom(allStageWaves).ChildWaves };
    }
}
