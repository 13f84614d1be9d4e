using System.Globalization;
using System.Text.RegularExpressions;

namespace Proj_pavik;

/// <summary>Finds out which ships, enemies, weapons and effects a stage will show, so that they can be loaded before the battle. Each is listed once.</summary>
public sealed partial class BattlePreloadList
{
    public BattlePreloadList(Stage stage, int[] shipIDs)
    {
        ShipIDs = [.. shipIDs];
        foreach (var team in stage.enemyTeamIDs.SelectMany(static wave => wave.ChildWaves))
            AddTeam(team.EnemyTeamID);
        if (stage.LoadingFighter != 0)
            AddOnce(ShipIDs, stage.LoadingFighter);
        foreach (var match in stage.dropinfos.SelectMany(static drops => ShipDropRegex().Matches(drops)))
            if (int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture) is var ship && PlayerShipDictionary.Contain(ship))
                AddOnce(ShipIDs, ship);
    }

    /// <summary>The player's own ships, and those that can be tried or picked up.</summary>
    public List<int> ShipIDs { get; }

    public List<string> EnemyTemplates { get; } = [];

    public List<string> DeathEffectPaths { get; } = [];

    /// <summary>The paths of the templates for the enemies' weapons.</summary>
    public List<string> WeaponTemplates { get; } = [];

    // In drops, a ship is an item whose id is a 9 followed by the ship's id.
    [GeneratedRegex(@"9(\d{5})", RegexOptions.ECMAScript)]
    private static partial Regex ShipDropRegex();

    private static void AddOnce<T>(List<T> list, T value)
    {
        if (!list.Contains(value))
            list.Add(value);
    }

    private void AddTeam(int id)
    {
        if (EnemyTeamDictionary.GetParam(id) is not { enemyIDs.Length: > 0 } team)
        {
            Log.Error("存在空的怪物组：" + id);
            return;
        }

        foreach (var enemy in team.enemyIDs)
            AddEnemy(enemy);
    }

    private void AddEnemy(int id)
    {
        if (!EnemyConfigDictionary.Contain(id) || EnemyConfigDictionary.GetParam(id) is not { } enemy)
        {
            Log.Error($"{id} 不存在");
            return;
        }

        AddOnce(EnemyTemplates, enemy.Prefab);
        if (enemy.DeathAnimation.Length > 0)
            AddOnce(DeathEffectPaths, enemy.DeathAnimation);
        foreach (var weapon in enemy.WeaponInfos)
            if (WeaponDictionary.Contain(weapon.id))
                foreach (var template in WeaponBuilder.GetTemplatePaths(WeaponDictionary.GetParam(weapon.id)!))
                    AddOnce(WeaponTemplates, template);
    }
}
