using System.Collections;

namespace Proj_pavik;

/// <summary>Has the models of enemies ready of whom nobody knew when the battle was loaded.</summary>
internal static class EnemyShips
{
    private const string Folder = "Ship_Enemy/";

    /// <summary>Lasts until everybody in the wave can come.</summary>
    public static IEnumerator Load(ChildWaveArray wave)
    {
        var areReady = false;
        Load(wave.ChildWaves.Select(static team => team.EnemyTeamID), () => areReady = true);
        while (!areReady)
            yield return null;
    }

    public static void Load(IEnumerable<int> teams, Action loaded)
    {
        string[] models = [.. teams.SelectMany(static team => EnemyTeamDictionary.GetParam(team)?.enemyIDs ?? [])
            .Select(static enemy => EnemyConfigDictionary.GetParam(enemy)?.Prefab).OfType<string>().Distinct()];
        var left = models.Length;
        if (left == 0)
            loaded();
        foreach (var model in models)
            AssetLoader.Instance.AsyncAddPrefabToDic(Folder + model, () =>
            {
                if (--left == 0)
                    loaded();
            });
    }
}
