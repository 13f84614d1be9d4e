namespace AssetBundles;

/// <summary>One bundle on its way in.</summary>
internal abstract class BundleLoadRequest
{
    public bool IsDone { get; private set; }

    /// <summary>None until it is done, and after a failure.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>Why there is no bundle.</summary>
    public string Error { get; private set; } = "";

    public virtual float Progress => IsDone ? 1 : 0;

    /// <summary>How many wait for it by now: one who asked, and every bundle that needs it.</summary>
    public int ReferencedCount { get; set; } = 1;

    /// <summary>Somebody has asked for the bundle itself, which one reference stands for however many they are.</summary>
    public bool IsAskedFor { get; set; }

    protected void Fail(string reason) => Error = reason;

    protected void Finish(Bundle? bundle)
    {
        Bundle = bundle;
        IsDone = true;
    }
}
