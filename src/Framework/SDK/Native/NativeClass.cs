namespace VexaSDK;

/// <summary>One class of the platform's native side.</summary>
internal sealed class NativeClass(string name)
{
    private const string CommonClassName = "com.common.game.GameActHelper";

    /// <summary>Returns what the log shows in place of a text that identifies the player: only the length of this text.</summary>
    public static string Mask(string? secret) => $"{secret?.Length ?? 0} characters";

    /// <summary>Calls a method of this class. An exception reaches the caller.</summary>
    public T? Call<T>(string method, object?[] arguments)
        => NativeBridge.Current.CallStatic<T>(VexaSDKManager.useCommonGameActHelper ? CommonClassName : name, method, arguments);
}
