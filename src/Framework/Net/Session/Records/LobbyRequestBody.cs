namespace CommonGameModule.User;

/// <summary>The request to a lobby for some of the player's modules.</summary>
public sealed class LobbyRequestBody
{
    public List<string> includes = [];
}
