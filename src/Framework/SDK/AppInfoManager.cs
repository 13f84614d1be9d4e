using System.Globalization;

namespace VexaSDK;

/// <summary>Facts from the platform about the app and the device.</summary>
public sealed partial class AppInfoManager : SDKFacade<AppInfoManager>
{
    // The stores in the order in which they are searched. A store's place, counted from 1, is the Kind that GetAppChannel_Override returns.
    private static readonly string[] StoreChannels = ["oppo", "vivo", "xiaomi", "huawei", "google", "toutiao"];

    private Action<string?>? OsCountryCodeCallBack;
    private ChannelInfo? channelInfo;

    /// <summary>The SDK layer's own id of this device.</summary>
    public string Dev_ID => CashDataUtility.SDKGlobalCashData.dev_id;

    /// <summary>Asks the platform to find the player's country online. The callback gets the country.</summary>
    public void GetOnlineOsCountryCode_Override(Action<string?> callback)
    {
        OsCountryCodeCallBack = callback;
        GetOnlineOsCountryCode();
    }

    /// <summary>Called by the native side with the player's country, or with an empty text if it was not found.</summary>
    public void OnlineIsoCountryCodeCallback(string data)
    {
        CLog.SDKLog("AppInfo:收到设备地区回调：" + data);
        var country = Util.DataParse(data).GetText("result");
        if (country.Length == 0)
            CLog.SDKLog("AppInfo:通过在线参数获取的设备地区为null，调用本地的：");
        OsCountryCodeCallBack?.Invoke(country.Length > 0 ? country : GetOsCountryCode());
    }

    /// <summary>Returns the store from which the app was installed, and the number behind its name; 0 if they are not known.</summary>
    public (int Kind, int Number) GetAppChannel_Override()
    {
        var channel = GetAppChannel();
        if (string.IsNullOrEmpty(channel))
            CLog.SDKLog("AppInfo:APPChannel为空");
        var place = Array.FindIndex(StoreChannels, name => channel?.Contains(name, StringComparison.Ordinal) == true);
        if (place < 0)
            return default;
        _ = int.TryParse(channel!.Replace(StoreChannels[place], ""), CultureInfo.InvariantCulture, out var number);
        return (place + 1, number);
    }

    /// <summary>Returns facts about the store or partner from which the app was installed. The platform is only asked once.</summary>
    public ChannelInfo GetChannelInfoStatic_Override()
    {
        if (channelInfo is not null)
            return channelInfo;
        var data = Util.DataParse(GetChannelInfoStatic());
        return channelInfo = new ChannelInfo(data.GetText("chnlAzb"), data.GetText("chnlAb"), data.GetText("chnlFlag"), data.GetText("chnlCountry"));
    }
}
