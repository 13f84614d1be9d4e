/*
 * Dispatches one action by its name, after dropping it if the ship is null or dead. Teams and
 * single enemies are spawned through Stage_EnemyControl, with the acting ship giving the position
 * or the parent where the arguments ask for it. Actions on the enemy itself go through
 * GetEnemyView, which insists on the right type of view. The remaining ones are sent as global
 * messages, which carry only the arguments and not the ship.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Runs the actions whose names begin with "EA_": what living enemies, their teams and bosses do.</summary>
public static class Interpreter_EA
{
    public static void InterPreter(IRunTimeShip? ship, BaseAction action)
    {
        if (ship is null || ship.IsDie())
            return;
        var hasSecond = action.values.Length > 1;
        switch (action.name)
        {
            // Only the presence of a second argument counts, not its value: with it the team is
            // placed using the ship's position, without it the call gets false and a zero vector.
            case ActionKey.EA_EnemyTeam: Stage_EnemyControl.InsEnemyTeam_Temp(action.GetInt(0), hasSecond, hasSecond ? ship.GetPos() : Vector3.Zero); break;
            case ActionKey.EA_RandomEnemyteam: SummonRandomTeam(ship, action); break;
            case ActionKey.EA_EnemyTeamBeChild:
                // The second argument lists the mounts with underscores between them, so "1_3"
                // becomes [1, 3]; a part that is not a whole number throws. A third argument of 1
                // makes the team share health.
                SummonChildTeam(ship, action.GetInt(0), action.GetInt(2) == 1, Array.ConvertAll(action.values[1].Split('_'), ParseInt));
                break;
            // This action only logs an error and spawns nothing.
            case ActionKey.EA_BeChildAnotherEnemyTeam: Utils_Log.LogError("此行为以取消，改用EA_EnemyTeamBeChild "); break;
            case ActionKey.EA_SpawnEnemy: SpawnEnemy(ship, action); break;
            case ActionKey.EA_ClearChildEnemy: DestroyChildEnemies(ship.GetShipView()); break;
            case ActionKey.EA_ClearSelf: ship.GetShipView()?.AutoDestroy(); break;
            case ActionKey.EA_EnemyDeathAttack: SpawnDeathAttack(ship, action); break;
            case ActionKey.EA_SlowMove: GetEnemyView<ShipView_Enemy>(ship).m_moveEnemy?.StartSlowMove(action.GetFloat(0), action.GetFloat(1)); break;
            case ActionKey.EA_SwitchCollider: GetEnemyView<ShipView_Enemy>(ship).EA_SwitchCollider(action.GetInt(0)); break;
            case ActionKey.EA_SwitchShowData: GetEnemyView<ShipView_Enemy>(ship).EA_SwitchShowData(action.GetInt(0)); break;
            case ActionKey.EA_BoomLaunch: GetEnemyView<ShipView_E_Mine>(ship).ReadyToStart(); break;
            case ActionKey.EA_EnemyTeamClear: MsgDispatcher.SendMessage(MyGlobalEventType.EA_EnemyTeamClear, action.values[0]); break;
            case ActionKey.EA_EnemyTeamDoAction: MsgDispatcher.SendMessage(MyGlobalEventType.EA_EnemyTeamDoAction, action.values[0], action.values[1]); break;
            case ActionKey.EA_SwitchHPBar: MsgDispatcher.SendMessage(MyGlobalEventType.EA_SwitchHPBar, action.GetInt(0)); break;
            case ActionKey.EA_SwitchStep:
                // Without a second argument, receivers get -1 in its place.
                MsgDispatcher.SendMessage(MyGlobalEventType.EA_SwitchStep, action.GetInt(0), hasSecond ? action.GetInt(1) : -1);
                break;
        }
    }

    /// <summary>
    /// The cast gives null both for a ship without a view and for a view of another type, so both
    /// cases throw.
    /// </summary>
    private static T GetEnemyView<T>(IRunTimeShip ship) where T : ShipView_Enemy
        => ship.GetShipView() as T ?? throw new InvalidOperationException($"This action only works on a {typeof(T).Name}.");

    private static int ParseInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <param name="places">The mounts of the boss on which the enemies of the team appear. If this is null, they appear in the middle of the boss.</param>
    private static void SummonChildTeam(IRunTimeShip ship, int team, bool sharesHealth, int[]? places)
        => Stage_EnemyControl.InsEnemyTeam_Temp(sharesHealth, team, ship.GetShipView()?.GetComponent<BossViewControl>(), places, ship.GetPos());

    private static void SummonRandomTeam(IRunTimeShip ship, BaseAction action)
    {
        // The first argument is a range such as "3;8", whose two ends go to the random draw;
        // further parts are ignored. Without a semicolon the team is 0, which must pass the same
        // lookup below as a drawn one.
        var team = action.values[0].Split(';') is [var low, var high, ..] ? RandomHelper.Random(ParseInt(low), ParseInt(high)) : 0;
        if (!EnemyTeamDictionary.QueryObject(team))
            Log.Error("要生成的敌人组不存在: " + team);
        else if (action.GetInt(1) != 1)
            Stage_EnemyControl.InsEnemyTeam_Temp(team, false, Vector3.Zero);
        else if (action.GetInt(2) == 1)
            SummonChildTeam(ship, team, action.GetInt(3) == 1, null);
        else
            Stage_EnemyControl.InsEnemyTeam_Temp(team, true, ship.GetPos() + EnemyTeamDictionary.GetParam(team)!.StartPos);
    }

    private static void SpawnEnemy(IRunTimeShip ship, BaseAction action)
    {
        // The enemy becomes a child of the ship's view only if the fourth argument is 1;
        // otherwise, or if there is no view, it has no parent.
        var parent = action.GetInt(3) == 1 ? ship.GetShipView()?.Transform : null;
        Stage_EnemyControl.InsEnemyShipTemp(action.GetInt(0), new Vector3(action.GetFloat(1), action.GetFloat(2), 0), parent, null);
    }

    private static void DestroyChildEnemies(ShipView? view)
    {
        // The search also returns the component on the starting object, so the ship's own view has
        // to be skipped or it would be destroyed with its children.
        foreach (var child in view?.SceneObject.GetComponentsInChildren<ShipView_Enemy>() ?? [])
            if (child != view)
                child.AutoDestroy();
    }

    private static void SpawnDeathAttack(IRunTimeShip ship, BaseAction action)
    {
        var attack = new SceneObject("EnemyDeathAttack");
        // The position is set first, so the object already stands at the ship when SetData runs.
        attack.Transform.Position = ship.GetPos();
        attack.AddComponent<EnemyDeathAttack>().SetData(ship, action.values);
    }
}
