namespace Proj_pavik;

/// <summary>The player's whole record, on the device and with the server.</summary>
public sealed class CloudSaveManager : Singleton<CloudSaveManager>
{
    /// <summary>The version that the next save is marked with: that of the loaded save until the player has come home.</summary>
    public int GameVersion { get; set; }

    /// <summary>The version with which the player began.</summary>
    public int CreateVersion => 0;

    /// <summary>The callback comes when everything that the player has is there.</summary>
    public void LoadSaveData(Action? onLoaded) => onLoaded?.Invoke();

    public void SaveToCloud() { }

    public void SaveToLocal() { }
}
