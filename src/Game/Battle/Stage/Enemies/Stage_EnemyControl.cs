namespace Proj_pavik;

/// <summary>Makes the enemies of a battle and knows all that live.</summary>
/// <remarks>Whoever looks for a target walks <see cref="GetAliveEnemy"/>, and never the scene.</remarks>
public static class Stage_EnemyControl
{
    /// <summary>The owner of what a whole team does.</summary>
    public static RunTimeShipData EmptyShipData => Current.EmptyShip;

    private static Enemies Current => PerGame<Enemies>.Instance;

    /// <summary>Makes a team whose ships are loaded, and returns its object.</summary>
    /// <param name="sendLittleWaveFinish">Its end is one step of the wave.</param>
    public static SceneObject? InsEnemyTeam(int teamId, bool sendLittleWaveFinish = true) => null;

    /// <summary>Loads the team's ships first.</summary>
    public static void InsEnemyTeam_Temp(int teamId, bool unused, Vector3 position) { }

    /// <summary>Loads the team's ships first, and lets it belong to a boss.</summary>
    /// <param name="syncHp">What harms the team harms the boss.</param>
    /// <param name="indexs">The boss's mounts that carry the members; none leaves them free.</param>
    public static void InsEnemyTeam_Temp(bool syncHp, int teamId, BossViewControl? bvc, int[]? indexs, Vector3 position) { }

    /// <summary>Makes one enemy whose ship is loaded, and returns the place that carries it.</summary>
    public static MoveEnemy? InsEnemyShip(int enemyID, Vector3 pos, Transform? pTrans, OnHeroZeroEvent? onDied, bool NeedSendWaveClear = false) => null;

    /// <summary>Loads the ship first.</summary>
    public static void InsEnemyShipTemp(int enemyID, Vector3 pos, Transform? pTrans, OnHeroZeroEvent? onDied, bool NeedSendWaveClear = false) { }

    /// <summary>All enemies of the stage that count.</summary>
    public static int GetStageEnemyCount(Stage? stage) => 0;

    public static void ClearAllEnemy() { }

    /// <summary>A chain of explosions.</summary>
    public static void MultBoom(Vector3 position, float scale) { }

    /// <summary>The living enemies that can be aimed at, the oldest first. It changes when one dies, so a walk that harms them goes from its end.</summary>
    public static List<ShipView_Enemy> GetAliveEnemy() => Current.Alive;

    public static ShipView_Enemy? GetRandomAliveEnemyship() => null;

    public static ShipView_Enemy? GetRandomAliveEnemyShipByRange(float range, Vector2 point) => null;

    /// <summary>Whom automatic play should follow.</summary>
    public static ShipView_Enemy? GetAutoBattleTarget(float range, Vector2 point) => null;

    /// <summary>Another one each time, until all had their turn.</summary>
    public static SceneObject? GetDifRandomAliveEnemyShip() => null;

    public static ShipView_Enemy? GetTargetEnemy(int enemyID) => null;

    public static void RemoveEnemyAtAlive(ShipView_Enemy enemy) => Current.Alive.Remove(enemy);

    public static void AddEnemyHpPer(float percent) { }

    public static List<EnemyTeamControl> GetAllEnemyTeamControl() => Current.Teams;

    /// <summary>Forgets the enemies of the battle before.</summary>
    public static void Init() { }

    private sealed class Enemies
    {
        public readonly RunTimeShipData EmptyShip = new();
        public readonly List<ShipView_Enemy> Alive = new(64);
        public readonly List<EnemyTeamControl> Teams = new(16);
    }
}
