namespace CommonGameModule.Login;

/// <summary>The device and the program, as the account service hears of them: a little more than a lobby does.</summary>
public sealed class LoginExt : User.LoginExt
{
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
