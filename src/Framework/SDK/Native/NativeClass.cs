namespace VexaSDK;

/// <summary>One class of the platform's native side.</summary>
internal sealed class NativeClass(string name)
{
    private const string CommonName = "com.common.game.GameActHelper";

    /// <summary>What the log says in place of a text that tells who the player is.</summary>
    public static string Mask(string? secret) => $"{secret?.Length ?? 0} characters";

    /// <summary>A failure reaches the caller.</summary>
    public T? Call<T>(string method, object?[] arguments)
        => NativeBridge.Current.CallStatic<T>(VexaSDKManager.useCommonGameActHelper ? CommonName : name, method, arguments);
}
