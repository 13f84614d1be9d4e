namespace AssetBundles;

/// <summary>Fetches a whole bundle from an address and opens it in memory.</summary>
internal class WebBundleLoadRequest : BundleLoadRequest
{
    private readonly WebRequest request;

    public WebBundleLoadRequest(string address)
    {
        request = new WebRequest(address).Start();
        Load();
    }

    public override float Progress => request.Progress;

    /// <summary>The bundle's own bytes; none, and a reason, when these cannot be read.</summary>
    protected virtual Task<byte[]?> Decode(byte[] stored) => Task.FromResult<byte[]?>(stored);

    private async void Load()
    {
        await request;
        if (request.Failure != WebFailure.None)
            Fail(request.Error);
        else if (await Decode(request.Bytes) is { } bytes)
        {
            Finish(await Bundle.OpenAsync(bytes, Fail));
            return;
        }

        Finish(null);
    }
}
