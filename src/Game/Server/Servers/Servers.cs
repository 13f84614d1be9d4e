using CommonGameModule.Login;
using System.Text.Json;

namespace Proj_pavik;

/// <summary>All servers that the game knows. They are listed in a file that is delivered with the game.</summary>
internal sealed class Servers
{
    public const string FileName = "Servers.json";

    public IpConfig Local = new();
    public IpConfig Google = new();
    public IpConfig YMX = new();

    public static Servers Read()
    {
        var file = Path.Combine(Runtime.Current.Options.ContentFolder, FileName);
        try
        {
            var servers = FieldJson.Read<Servers>(File.ReadAllBytes(file)) ?? new Servers();
            foreach (var config in (ReadOnlySpan<IpConfig>)[servers.Local, servers.Google, servers.YMX])
                (config.Login, config.Gateway) = (Check(config.Login), Check(config.Gateway));
            return servers;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"'{file}' cannot be read, so the game knows no servers: {failure.Message}");
            return new Servers();
        }
    }

    public IpConfig Get(LoginEnum server) => server switch
    {
        LoginEnum.亚马逊 => YMX,
        LoginEnum.谷歌 => Google,
        _ => Local,
    };

    private static IpConfig.IpPort? Check(IpConfig.IpPort? server)
    {
        if (server is not { Address.Length: > 0 })
            return server;
        // Unencrypted connections (http, ws) are allowed only to a server on this machine; on the way to any other, somebody could read the login.
        var mistake = server.Port is <= 0 or > ushort.MaxValue ? $"port {server.Port}, which no machine has"
            : server.Scheme is "http" or "ws" && !LoginHelper.IsOnThisMachine($"http://{server.Address}") ? $"{server.Scheme}, which anybody on the way could read"
            : "";
        if (mistake.Length == 0)
            return server;
        Log.Error($"'{FileName}' leads to '{server.Address}' by {mistake}; it is not used.");
        return null;
    }
}
