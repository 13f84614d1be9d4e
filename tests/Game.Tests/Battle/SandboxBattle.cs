using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>A battle that contains only the enemies that a test adds.</summary>
internal sealed class SandboxBattle : IDisposable
{
    public const int EnemyId = 101;

    public SandboxBattle()
    {
        StageConstData.C_Stage = new Stage();
        GlobalConstData.MoveRectSize = new Vector2(54, 96);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_LittleWaveFinish, _ => EndedTeamCount++);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnEnemy_Die, args => GoneEnemies.Add(((bool)args![1]!, (int)args[3]!)));
        AddEnemyTemplate<ShipView_Enemy>("Mote");
        AddEnemyRow(EnemyId, "Mote");
    }

    public GameRun Game { get; } = new();

    public int EndedTeamCount { get; private set; }

    /// <summary>For each enemy that has gone: whether a hit destroyed it, and the id of its row.</summary>
    public List<(bool Killed, int Row)> GoneEnemies { get; } = [];

    public static SceneObject AddEnemyTemplate<TView>(string name) where TView : ShipView_Enemy, new()
    {
        var template = SceneObject.CreateTemplate(name);
        template.AddComponent<TView>();
        AssetLoader.Instance.PrefabDic["Ship_Enemy/" + name] = template;
        return template;
    }

    public static void AddEnemyRow(int id, string ship, string more = "")
        => TestRows.AddRows(EnemyConfigDictionary.Instance, $$"""{"id":{{id}},"Prefab":"{{ship}}","Scale":1,"HP":100,"Targetable":1{{more}}}""");

    /// <summary>
    /// Lets a team of enemies fly. Each step is written as the columns of its row, without the id. A step ends before the next one begins, unless it
    /// says otherwise.
    /// </summary>
    public static EnemyTeamControl SpawnTeam(int members, string team, params string[] steps)
    {
        TestRows.AddRows(MoveActionRefDictionary.Instance, [.. steps.Select(static (step, i) => $$"""{"id":{{CreateId()}},"NeedWaitFinsih":true,{{step}}}""")]);
        var ids = Enumerable.Range(lastId - steps.Length + 1, steps.Length);
        var enemies = Enumerable.Repeat(EnemyId, members);
        TestRows.AddRows(EnemyTeamDictionary.Instance,
            $$"""{"id":{{CreateId()}},"enemyIDs":[{{string.Join(',', enemies)}}],"MoveActionRefIDs":[{{string.Join(',', ids)}}]{{team}}}""");
        return Stage_EnemyControl.InsEnemyTeam(lastId).GetComponent<EnemyTeamControl>()!;
    }

    public void Dispose() => Game.Dispose();

    // Table rows and their copies stay in memory after a test, so no id may be used twice.
    private static int lastId = 1000;

    private static int CreateId() => ++lastId;
}
