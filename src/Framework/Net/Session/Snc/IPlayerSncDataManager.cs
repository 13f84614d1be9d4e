namespace CommonGameModule.User;

/// <summary>Manages one of the small texts that the server stores for the player.</summary>
public abstract class IPlayerSncDataManager
{
    public abstract int DataKey { get; }

    public abstract string Data { get; set; }

    /// <summary>Called when Data has a new text: the server's, or one that the server still has to confirm.</summary>
    public abstract void OnSncData();

    public abstract void SaveData();
}
