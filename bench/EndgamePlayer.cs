using Proj_pavik;

namespace Pavik.Bench;

/// <summary>A player who has won all missions in a month, a few each day, and spent what they brought.</summary>
internal static class EndgamePlayer
{
    public const string CommandLineOption = "--late-player";

    /// <summary>Saves the record of this player where the measured games will load it. This runs in a process of its own.</summary>
    public static void SimulateAndSave()
    {
        using var game = new HeadlessGame();
        DataManagerPool.SetDisableGlobalSave(true);
        CareerSimulator.StartAsNewPlayer();
        CareerSimulator.PlayMissionsAndBuyUpgrades(CareerSimulator.Missions, stars: 3);
        CareerSimulator.LoadPlayer(CloudSaveManager.Instance.GetAllDataInfo(), DateTime.UtcNow);
        DataManagerPool.SetDisableGlobalSave(false);
        CloudSaveManager.Instance.SaveToLocal();
        Runtime.Current.Quit();
    }
}
