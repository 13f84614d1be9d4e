namespace Proj_pavik;

/// <summary>Logs in as another device.</summary>
[StandIn("network")]
public sealed class LoginTest : Component
{
    public string DeviceId = "";
}
