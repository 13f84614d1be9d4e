namespace Ferrox.Resources;

/// <summary>Loads one bundle of assets, and keeps it for later requests until it is given back.</summary>
internal sealed class AssetResLoader(string bundleName) : ResLoader
{
    private ResourcesInfo? info;
    private bool isLoading;

    /// <summary>The latest request's count for everybody who waits.</summary>
    public object[]? Args { get; set; }

    internal override void Start()
    {
        if (info is { released: false })
        {
            Deliver();
            return;
        }

        if (isLoading)
            return;
        isLoading = true;
        Bundle.OpenAsync(bundleName).Then(bundle =>
        {
            isLoading = false;
            info = new ResourcesInfo(bundleName, bundle);
            Deliver();
        });
    }

    private void Deliver()
    {
        info!.Args = Args;
        Complete(info);
    }
}
