namespace VexaSDK;

/// <summary>One class of the platform's native side; a call is written to the log once it has returned.</summary>
internal sealed class NativeClass(string name, LogTAG tag = LogTAG.SDK)
{
    private const string CommonName = "com.common.game.GameActHelper";

    public T? Ask<T>(string method, params (string Name, object? Value)[] arguments)
    {
        var answer = Call<T>(method, arguments);
        CLog.Log(tag, $"调用安卓{method}:: {Describe(arguments)} 返回值为：[{answer}]");
        return answer;
    }

    /// <summary>For what identifies the player or the device: the log learns its length and no more.</summary>
    public string? AskSecret(string method)
    {
        var answer = Call<string>(method, []);
        CLog.Log(tag, $"调用安卓{method}::  返回值为：[{answer?.Length ?? 0} characters]");
        return answer;
    }

    public void Tell(string method, params (string Name, object? Value)[] arguments)
    {
        Call<object>(method, arguments);
        CLog.Log(tag, $"调用安卓{method}: {Describe(arguments)}");
    }

    /// <summary>For what comes too often for the log, or is written there already.</summary>
    public T? AskSilently<T>(string method, params (string Name, object? Value)[] arguments) => Call<T>(method, arguments);

    /// <inheritdoc cref="AskSilently"/>
    public void TellSilently(string method, params (string Name, object? Value)[] arguments) => Call<object>(method, arguments);

    private static string Describe((string Name, object? Value)[] arguments)
        => string.Concat(arguments.Select(static argument => $"{argument.Name}[{argument.Value}]"));

    private T? Call<T>(string method, (string Name, object? Value)[] arguments) => NativeBridge.Current.CallStatic<T>(
        VexaSDKManager.useCommonGameActHelper ? CommonName : name, method, Array.ConvertAll(arguments, static argument => argument.Value));
}
