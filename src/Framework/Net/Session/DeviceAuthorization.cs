using System.Collections;
using System.Text;
using System.Text.Json;

namespace CommonGameModule.User;

/// <summary>Asks the account service for the rights of this device. The answer is logged and saved for developers, but the game does not use it.</summary>
internal static class DeviceAuthorization
{
    private const string PreferenceKey = "DeviceAuthorization";

    /// <param name="url">The address of the account service.</param>
    public static IEnumerator Request(string url)
    {
        var body = JsonFieldSerializer.Write(new WhitelistRequsetData { deviceId = AppInfoManager.Instance.GetDeviceId() });
        var request = new WebRequest(url.TrimEnd('/') + "/auth/device/authorization", Encoding.UTF8.GetBytes(body));
        request.SetHeader("Content-Type", "application/json;charset=utf-8");
        CLog.Log(request.Address, new RedactedText(body));
        yield return request.Start();
        if (request.Failure != WebFailure.None)
        {
            CLog.Log(request.Failure == WebFailure.Network ? "authorization request:" : "authorization:", request.Error);
            yield break;
        }

        CLog.Log("authorization return:", request.ResponseText);
        try
        {
            if (JsonFieldSerializer.Read<WhitelistResultData>(request.ResponseText)?.data is { } answer)
                Preferences.Set(PreferenceKey, answer.authorization);
        }
        catch (JsonException failure)
        {
            CLog.Error(failure.Message);
        }
    }
}
