using Pavik.Game;
using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures the battle against the horde at its full strength, with everything that a frame of the game does except drawing.</summary>
internal static class HordeMeasurement
{
    private const int Horde = 1000;
    private const int MostFrames = 3600;
    // The frames until the horde has reached the player. By then each effect has been shown once, and comes from its pool from now on.
    private const int FramesToCloseIn = 1800;
    private const int Unbreakable = 1_000_000_000;

    private static readonly string Saves = Path.Combine(AppContext.BaseDirectory, "saves", "horde");

    public static Action Prepare()
    {
        if (Directory.Exists(Saves))
            Directory.Delete(Saves, recursive: true);
        var content = Path.Combine(AppContext.BaseDirectory, "content");
        var runtime = new Runtime(new RuntimeOptions { StepsPerSecond = 60, Seed = 1, ContentFolder = content, DataFolder = Saves });
        StaticState.Reset();
        TestBattle.ChooseHorde();
        GameStart.Begin();
        RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));

        // This countdown ends every five seconds in all modes, and is no part of the battle.
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_MilitaryAddExpTime);

        // All guns fire into a crowd that never gets smaller, and no enemy can hit the ship.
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
                    throw new InvalidOperationException("The horde did not appear in time; './play --horde' may show why.");
                runtime.RunFrame([]);
            }
        }
    }
}
