using System.Collections;

namespace Proj_pavik;

/// <summary>Loads the models of enemies during a battle, because some modes choose the enemies of a wave only when the wave begins.</summary>
internal static class EnemyShipLoader
{
    private const string ModelFolder = "Ship_Enemy/";

    /// <summary>Loads the models of all enemies in the wave, and ends when they are loaded.</summary>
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
            AssetLoader.Instance.AsyncAddPrefabToDic(ModelFolder + model, () =>
            {
                left--;
                if (left == 0)
                    loaded();
            });
    }
}
