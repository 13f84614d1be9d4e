namespace CommonGameModule.User;

/// <summary>Owns one of the small texts that the server keeps for the player.</summary>
public abstract class IPlayerSncDataManager
{
    public abstract int DataKey { get; }

    public abstract string Data { get; set; }

    /// <summary>The server's text has come, or one that it has yet to confirm.</summary>
    public abstract void OnSncData();

    public abstract void SaveData();
}
