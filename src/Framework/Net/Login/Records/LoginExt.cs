namespace CommonGameModule.Login;

/// <summary>The facts about the device and the program that a login sends to the account service.</summary>
public sealed class LoginExt : User.LoginExt
{
    public string? userChannel;
    public int selectLobby;

    /// <summary>Describes the device and the program as they are now.</summary>
    public static LoginExt CreateForDevice() => new()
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
