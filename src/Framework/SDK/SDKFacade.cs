namespace VexaSDK;

/// <summary>One part of the SDK layer, on the object to which the native side sends its messages.</summary>
public abstract class SDKFacade<T> : Component where T : SDKFacade<T>, new()
{
    private static T? instance;

    /// <summary>There from the start of the SDK layer; whoever asks earlier brings it about.</summary>
    public static T Instance => instance.IsAlive() ? instance : VexaSDKManager.Instance.AddSdkComponent<T>();

    protected override void OnCreated() => instance = (T)this;
}
