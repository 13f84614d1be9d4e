namespace AssetBundles;

/// <summary>A bundle that is being loaded.</summary>
internal abstract class BundleLoadRequest
{
    public bool IsDone { get; private set; }

    /// <summary>The opened bundle; null until the request is done, and after a failure.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>The reason why the bundle could not be opened.</summary>
    public string Error { get; private set; } = "";

    public virtual float Progress => IsDone ? 1 : 0;

    /// <summary>The number of users that the bundle already has: one for all direct requests together, and one for each bundle that needs it.</summary>
    public int ReferenceCount { get; set; } = 1;

    /// <summary>Whether the bundle was requested directly, and not only by other bundles. All direct requests together count as one user.</summary>
    public bool IsRequestedDirectly { get; set; }

    protected void SetError(string reason) => Error = reason;

    protected void Finish(Bundle? bundle)
    {
        Bundle = bundle;
        IsDone = true;
    }
}
