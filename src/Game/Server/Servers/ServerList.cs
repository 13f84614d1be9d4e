using System.Text.Json;
using CommonGameModule.Login;

namespace Proj_pavik;

/// <summary>All servers that the game knows. They are listed in a file that is delivered with the game.</summary>
internal sealed class ServerList
{
    public const string FileName = "Servers.json";

    public IpConfig Local = new();
    public IpConfig Google = new();
    public IpConfig YMX = new();

    public static ServerList Read()
    {
        var file = Path.Combine(Runtime.Current.Options.ContentFolder, FileName);
        try
        {
            var servers = JsonFieldSerializer.Read<ServerList>(File.ReadAllBytes(file)) ?? new ServerList();
            foreach (var config in (ReadOnlySpan<IpConfig>)[servers.Local, servers.Google, servers.YMX])
            {
                config.Login = GetIfValid(config.Login);
                config.Gateway = GetIfValid(config.Gateway);
            }

            return servers;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"'{file}' cannot be read, so the game has no servers: {failure.Message}");
            return new ServerList();
        }
    }

    public IpConfig Get(LoginEnum server) => server switch
    {
        LoginEnum.亚马逊 => YMX,
        LoginEnum.谷歌 => Google,
        _ => Local,
    };

    private static IpConfig.IpPort? GetIfValid(IpConfig.IpPort? server)
    {
        if (server is not { Address.Length: > 0 } || FindConfigError(server) is not { } mistake)
            return server;
        Log.Error($"The game does not use the server '{server.Address}' from '{FileName}', because {mistake}.");
        return null;
    }

    private static string? FindConfigError(IpConfig.IpPort server)
    {
        if (server.Port is <= 0 or > ushort.MaxValue)
            return $"its port {server.Port} is not valid";
        // Unencrypted connections (http, ws) are allowed only to a server on this machine; on the way to any other, somebody could read the login.
        if (server.Scheme is "http" or "ws" && !LoginHelper.IsLoopbackAddress($"http://{server.Address}"))
            return $"{server.Scheme} is not encrypted, which is only allowed on this machine";
        return null;
    }
}
