using Pavik.Game;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures the battle against the horde at its full strength, with everything that a frame of the game does except drawing.</summary>
internal static class HordeBenchmark
{
    private const int HordeSize = 1000;
    private const int MaxWaitFrames = 3600;
    // The frames until the horde has reached the player. By then each effect has been shown once, and comes from its pool from now on.
    private const int FramesUntilHordeArrives = 1800;
    private const int EnemyHealthFactor = 1_000_000_000;

    private static readonly string SaveFolder = Path.Combine(AppContext.BaseDirectory, "saves", "horde");

    public static Action Prepare()
    {
        if (Directory.Exists(SaveFolder))
            Directory.Delete(SaveFolder, recursive: true);
        var content = Path.Combine(AppContext.BaseDirectory, "content");
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1, ContentFolder = content, DataFolder = SaveFolder });
        StaticState.Reset();
        TestBattle.ChooseHorde();
        GameStart.Begin();
        RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));

        // This countdown ends every five seconds in all modes, and is no part of the battle.
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_MilitaryAddExpTime);

        // All guns fire into a crowd that never gets smaller, and no enemy can hit the ship.
        StageConstData.SetStageData("EnemyHPCoe", EnemyHealthFactor);
        StageDataManager.AddOneLevel(StageDataManager.PlayerLevelMax);
        StageDataManager.PlayerTrans!.GetComponent<Collider2D>()!.Enabled = false;
        RunUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count == HordeSize);
        for (var i = 0; i < FramesUntilHordeArrives; i++)
            runtime.RunFrame([]);
        return () => runtime.RunFrame([]);

        void RunUntil(Func<bool> condition)
        {
            for (var i = 0; !condition(); i++)
            {
                if (i == MaxWaitFrames)
                    throw new InvalidOperationException("The horde did not appear in time; './play --horde' may show why.");
                runtime.RunFrame([]);
            }
        }
    }
}
