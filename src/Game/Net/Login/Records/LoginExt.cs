/*
 * Gathers the device's and program's details through LoginHelper into one plain object;
 * LoginProcedureBase calls Describe once, while it is constructed, and keeps the result, so a
 * later change, such as of the network, does not reach it by itself.
 */
namespace CommonGameModule.Login;

/// <summary>The device and the program, as the account service hears of them.</summary>
public sealed class LoginExt
{
    public string? os;
    public string? network;
    public string? device;
    /// <summary>
    /// Describe does not fill this, so it is null until assigned.
    /// </summary>
    public string? appver;
    public string? deviceModel;
    /// <summary>
    /// Null after Describe, like appver.
    /// </summary>
    public string? nickName;
    public string? platform;
    public string? channel;
    public string? country;
    public string? userChannel;
    public int selectLobby;

    /// <summary>As of now.</summary>
    public static LoginExt Describe() => new()
    {
        os = LoginHelper.GetOperatingSystem(),
        network = LoginHelper.GetNetType(),
        device = LoginHelper.GetDeviceID(),
        deviceModel = LoginHelper.GetDeviceModel(),
        platform = LoginHelper.GetPlatform(),
        channel = LoginHelper.GetAppChannel(),
        country = LoginHelper.GetCountry(),
        userChannel = LoginHelper.GetUserChannerl(),
        selectLobby = LoginHelper.GetSelectLobby(),
    };
}
