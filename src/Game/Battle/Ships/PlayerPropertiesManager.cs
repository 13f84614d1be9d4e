namespace Proj_pavik;

/// <summary>The player's attributes, summed over everything that gives any.</summary>
public sealed class PlayerPropertiesManager : Singleton<PlayerPropertiesManager>
{
    private readonly PropertiesDic allProperties = new();

    public void Init() => MsgDispatcher.SendMessage("Properties_INIT");

    public PropertiesDic GetAll(int type) => allProperties;

    public int GetTotalRank() => 0;
}
