using System.Globalization;
using System.Text.RegularExpressions;

namespace Proj_pavik;

/// <summary>The names of everything that a stage will show, each once.</summary>
public sealed partial class BattleNeeds
{
    public BattleNeeds(Stage stage, int[] shipIDs)
    {
        ShipIDs = [.. shipIDs];
        foreach (var team in stage.enemyTeamIDs.SelectMany(static wave => wave.ChildWaves))
            AddTeam(team.EnemyTeamID);
        if (stage.LoadingFighter != 0)
            AddOnce(ShipIDs, stage.LoadingFighter);
        foreach (var match in stage.dropinfos.SelectMany(static drops => ShipInDrops().Matches(drops)))
            if (int.Parse(match.Groups[1].ValueSpan, CultureInfo.InvariantCulture) is var ship && PlayerShipDictionary.Contain(ship))
                AddOnce(ShipIDs, ship);
    }

    /// <summary>The player's own ships, and those that can be tried or picked up.</summary>
    public List<int> ShipIDs { get; }

    public List<string> Enemies { get; } = [];

    public List<string> DeathEffects { get; } = [];

    /// <summary>What the enemies' weapons are built of, by the paths of the templates.</summary>
    public List<string> Weapons { get; } = [];

    // A dropped ship is an item whose number is that of the ship with a 9 before it.
    [GeneratedRegex(@"9(\d{5})", RegexOptions.ECMAScript)]
    private static partial Regex ShipInDrops();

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

        AddOnce(Enemies, enemy.Prefab);
        if (enemy.DeathAnimation.Length > 0)
            AddOnce(DeathEffects, enemy.DeathAnimation);
        foreach (var weapon in enemy.WeaponInfos)
            if (WeaponDictionary.Contain(weapon.id))
                foreach (var template in WeaponBuilder.Templates(WeaponDictionary.GetParam(weapon.id)!))
                    AddOnce(Weapons, template);
    }
}
