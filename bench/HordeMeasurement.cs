using Pavik.Game;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>The battle against the horde at its full strength, with everything that a frame of the game does but the pictures.</summary>
internal static class HordeMeasurement
{
    private const int Horde = 1000;
    private const int MostFrames = 3600;
    // By then each effect has also been shown once, and is kept for the next time.
    private const int FramesToCloseIn = 1800;
    private const int Unbreakable = 1_000_000_000;

    private static readonly string Saves = Path.Combine(AppContext.BaseDirectory, "saves", "horde");

    public static Action Prepare()
    {
        if (Directory.Exists(Saves))
            Directory.Delete(Saves, recursive: true);
        var runtime = new Runtime(new RuntimeOptions { StepsPerSecond = 60, Seed = 1, ContentFolder = Path.Combine(AppContext.BaseDirectory, "content"), DataFolder = Saves });
        StaticState.Reset();
        TestBattle.ChooseHorde();
        GameStart.Begin();
        RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));

        // It comes every five seconds, whatever is played, and is no part of the battle.
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_MilitaryAddExpTime);

        // All guns fire into a crowd that stays whole, and nobody can reach the ship.
        StageConstData.SetStageData("EnemyHPCoe", Unbreakable);
        StageDataManager.AddOneLevel(StageDataManager.PlayerLevelMax);
        StageDataManager.PlayerTrans!.GetComponent<Collider2D>()!.Enabled = false;
        RunUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count == Horde);
        for (var i = 0; i < FramesToCloseIn; i++)
            runtime.RunFrame([]);
        return () => runtime.RunFrame([]);

        void RunUntil(Func<bool> condition)
        {
            for (var i = 0; !condition(); i++)
            {
                if (i == MostFrames)
                    throw new InvalidOperationException("The horde does not come, see './play --horde'.");
                runtime.RunFrame([]);
            }
        }
    }
}
