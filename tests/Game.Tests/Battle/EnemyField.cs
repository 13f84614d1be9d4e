using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>A battle that contains only the enemies that a test adds.</summary>
internal sealed class EnemyField : IDisposable
{
    public const int Enemy = 101;

    public EnemyField()
    {
        StageConstData.C_Stage = new Stage();
        GlobalConstData.MoveRectSize = new Vector2(54, 96);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_LittleWaveFinish, _ => TeamsEnded++);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnEnemy_Die, args => Deaths.Add(((bool)args![1]!, (int)args[3]!)));
        AddShip<ShipView_Enemy>("Mote");
        PutEnemy(Enemy, "Mote");
    }

    public GameRun Run { get; } = new();

    public int TeamsEnded { get; private set; }

    /// <summary>For each enemy that has gone: whether a hit destroyed it, and the id of its row.</summary>
    public List<(bool Killed, int Row)> Deaths { get; } = [];

    public static SceneObject AddShip<TView>(string name) where TView : ShipView_Enemy, new()
    {
        var template = SceneObject.NewTemplate(name);
        template.AddComponent<TView>();
        AssetLoader.Instance.PrefabDic["Ship_Enemy/" + name] = template;
        return template;
    }

    public static void PutEnemy(int id, string ship, string more = "")
        => TestRows.Put(EnemyConfigDictionary.Instance, $$"""{"id":{{id}},"Prefab":"{{ship}}","Scale":1,"HP":100,"Targetable":1{{more}}}""");

    /// <summary>
    /// Lets a team of enemies fly. Each step is written as the columns of its row, without the id. A step ends before the next one begins, unless it
    /// says otherwise.
    /// </summary>
    public static EnemyTeamControl Fly(int members, string team, params string[] steps)
    {
        TestRows.Put(MoveActionRefDictionary.Instance, [.. steps.Select(static (step, i) => $$"""{"id":{{NewId()}},"NeedWaitFinsih":true,{{step}}}""")]);
        var ids = Enumerable.Range(lastId - steps.Length + 1, steps.Length);
        var enemies = Enumerable.Repeat(Enemy, members);
        TestRows.Put(EnemyTeamDictionary.Instance,
            $$"""{"id":{{NewId()}},"enemyIDs":[{{string.Join(',', enemies)}}],"MoveActionRefIDs":[{{string.Join(',', ids)}}]{{team}}}""");
        return Stage_EnemyControl.InsEnemyTeam(lastId).GetComponent<EnemyTeamControl>()!;
    }

    public void Dispose() => Run.Dispose();

    // Table rows and their copies stay in memory after a test, so no id may be used twice.
    private static int lastId = 1000;

    private static int NewId() => ++lastId;
}
