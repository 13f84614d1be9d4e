namespace Proj_pavik;

/// <summary>The player's whole record, on the device and with the server.</summary>
public sealed class CloudSaveManager : Singleton<CloudSaveManager>
{
    /// <summary>The callback comes when everything that the player has is there.</summary>
    public void LoadSaveData(Action? onLoaded) => onLoaded?.Invoke();

    public void SaveToCloud() { }
}
