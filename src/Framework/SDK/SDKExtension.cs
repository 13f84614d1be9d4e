namespace VexaSDK;

/// <summary>Short methods for the functions that the platform can switch on and off.</summary>
public static class SDKExtension
{
    /// <inheritdoc cref="VexaSDKManager.GetSDKOpenFunctionState"/>
    public static bool IsOpen(SDKOpenFunction function, bool refresh = false) => VexaSDKManager.Instance.GetSDKOpenFunctionState(function, refresh);

    /// <inheritdoc cref="VexaSDKManager.BindFunctionBtn"/>
    public static void BindFunctionBtn(SDKOpenFunction function, params ReadOnlySpan<Button> buttons)
        => VexaSDKManager.Instance.BindFunctionBtn(function, buttons);
}
