namespace CommonGameModule.User;

/// <summary>Asks a lobby for some of the player's modules.</summary>
public sealed class LobbyRequestBody
{
    public List<string> includes = [];
}
