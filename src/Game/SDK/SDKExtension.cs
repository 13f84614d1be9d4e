namespace VexaSDK;

/// <summary>The short way to the platform's switches.</summary>
public static class SDKExtension
{
    /// <inheritdoc cref="VexaSDKManager.GetSDKOpenFunctionState"/>
    public static bool IsOpen(SDKOpenFunction function, bool refresh = false) => VexaSDKManager.Instance.GetSDKOpenFunctionState(function, refresh);

    /// <summary>Has the button do what the platform does for the function, and hides it where that is closed.</summary>
    public static void BindFunctionBtn(SDKOpenFunction function, Button button)
    {
        if (VexaSDKManager.ActionOf(function) is { } action)
            button.AddClick(action);
        button.SceneObject.SetActive(IsOpen(function));
    }
}
