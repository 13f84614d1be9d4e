using Ferrox.Net;

namespace CommonGameModule.User;

/// <summary>A lobby's answer with data about the player.</summary>
public sealed class LobbyData : IResponseData
{
    public Data? data;

    public sealed class Data
    {
        public Player_goods? player_goods;
        public Player_basic? player_basic;
    }
}
