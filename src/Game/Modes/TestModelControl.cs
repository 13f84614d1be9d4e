using System.Collections;

namespace Proj_pavik;

/// <summary>Plays single waves and teams for developers. It waits until it is told which.</summary>
public sealed class TestModelControl : FreeModelControl<TestModelControl>
{
    private const float OfferPause = 0.5f;
    private const float EndlessPause = 2;
    private const int WavesToOffer = 5;

    private static readonly BaseAction[] Offer = [new("BA_AddBattleBuff", "0", "1", "3")];

    private bool singleTeam;
    private bool singleTeamDone;
    private int firstTeam;
    private int[] vibes = [];
    private float fakeAtkCoe = 1;
    private float fakeHpCoe = 1;

    public TestModelControl() => StartKey = "TestModel";

    public override void InitModel()
    {
        (fakeAtkCoe, fakeHpCoe) = (1, 1);
        base.InitModel();
    }

    /// <summary>Plays a stage from one of its waves on.</summary>
    /// <param name="stageId">-1 ends what is being played.</param>
    /// <param name="wave">From 1.</param>
    /// <param name="firstTeam">Teams of each wave that are left out.</param>
    /// <param name="singleTeam">Only that team, once.</param>
    /// <param name="stage">In place of the row.</param>
    public void SetLevelAndWave(int stageId, int wave, int firstTeam, bool singleTeam, Stage? stage)
    {
        Rest();
        (this.firstTeam, this.singleTeam) = (firstTeam, singleTeam);
        if (stageId == -1 || (stage ?? StageDictionary.GetParam(stageId)) is not { } played)
            return;
        StageConstData.C_Stage = played;
        Begin(wave + Resting, played.enemyTeamIDs.Length);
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
        var wave = IsFakeEndless ? DrawWave() : stage.enemyTeamIDs[WaveIndex];
        BeginWave(wave, IsFakeEndless ? 0 : vibes.ElementAtOrDefault(WaveIndex), firstTeam);
        yield return EnemyShips.Load(wave);
        yield return Wait.Seconds(IsFakeEndless ? EndlessPause : stage.WaitTimes.ElementAtOrDefault(WaveIndex));
        SetStrength(wave);
        yield return SendTeams(wave, firstTeam, singleTeam ? firstTeam : int.MaxValue);
    }

    // There is nothing to win, so no window tells what was lost.
    protected override void ShowFailResult()
    {
        ReportFail();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
    }

    private protected override void Rest()
    {
        (firstTeam, singleTeam, singleTeamDone) = (0, false, false);
        base.Rest();
    }

    private protected override void Begin(int wave, int waves)
    {
        vibes = GetVibes(StageConstData.C_Stage);
        base.Begin(wave, waves);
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
