namespace VexaSDK;

/// <summary>The base class for the parts of the SDK layer. They are components of the object to which the native side sends its messages.</summary>
public abstract class SDKFacade<T> : Component where T : SDKFacade<T>, new()
{
    private static T? instance;

    /// <summary>The single component of this class. It is created when the SDK layer starts, or by an earlier access.</summary>
    public static T Instance => instance.IsAlive() ? instance : VexaSDKManager.Instance.AddSdkComponent<T>();

    protected override void OnCreated() => instance = (T)this;
}
