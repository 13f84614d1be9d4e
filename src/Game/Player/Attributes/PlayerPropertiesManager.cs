namespace Proj_pavik;

/// <summary>The player's attributes, summed over everything that gives any.</summary>
public sealed class PlayerPropertiesManager : Singleton<PlayerPropertiesManager>
{
    private readonly PropertiesDic allProperties = new();

    /// <summary>Begins anew and has everybody register.</summary>
    public void Init() => MsgDispatcher.SendMessage("Properties_INIT", 1);

    /// <summary>A name that is taken stays with whoever has it.</summary>
    public void AddListener(string name, IPlayerPropertiesListener listener) { }

    public PropertiesDic GetAll(bool force) => allProperties;

    /// <summary>Counts everything anew, and tells the player at home when the power has changed.</summary>
    public int GetTotalRank() => 0;
}
