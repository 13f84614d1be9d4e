namespace VexaSDK;

/// <summary>One part of the SDK layer, on the object to which the native side sends its messages.</summary>
public abstract class SDKFacade<T> : Component where T : SDKFacade<T>, new()
{
    private static T? instance;

    /// <summary>There from the start of the SDK layer; whoever asks earlier brings it about.</summary>
    public static T Instance => instance.IsAlive() ? instance : VexaSDKManager.Instance.AddSdkComponent<T>();

    protected override void OnCreated() => instance = (T)this;

    /// <summary>Asks whoever stands in for the native side, or that side itself.</summary>
    private protected static TAnswer Route<TAnswer>(Func<ISDK, TAnswer> deputy, Func<TAnswer> native)
        => VexaSDKManager.Deputy is { } sdk ? deputy(sdk) : native();

    private protected static void Route(Action<ISDK> deputy, Action native)
    {
        if (VexaSDKManager.Deputy is { } sdk)
            deputy(sdk);
        else
            native();
    }
}
