namespace Proj_pavik;

/// <summary>The addresses of one choice of servers.</summary>
[StandIn("network")]
public sealed class IpConfig
{
    public string GetGate_Address() => "";

    public int GetGate_Port() => 0;
}
