using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Somebody who has played for a month: he has won all missions, a few each day, and spent what they brought.</summary>
internal static class LatePlayer
{
    public const string Option = "--late-player";

    /// <summary>In a fresh process: leaves his record where games save.</summary>
    public static void Save()
    {
        using var game = new FlownGame();
        DataManagerPool.SetDisableGlobalSave(true);
        Career.Begin();
        Career.Play(Career.Missions, stars: 3);
        Career.Enter(CloudSaveManager.Instance.GetAllDataInfo(), DateTime.UtcNow);
        DataManagerPool.SetDisableGlobalSave(false);
        CloudSaveManager.Instance.SaveToLocal();
        Runtime.Current.Quit();
    }
}
