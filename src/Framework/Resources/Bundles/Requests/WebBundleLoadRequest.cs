namespace AssetBundles;

/// <summary>Downloads a bundle and opens it in memory.</summary>
internal class WebBundleLoadRequest : BundleLoadRequest
{
    private readonly WebRequest request;

    public WebBundleLoadRequest(string address)
    {
        request = new WebRequest(address).Start();
        Load();
    }

    public override float Progress => request.Progress;

    /// <summary>Converts the stored bytes to the bytes of the bundle. If this fails, the result is null, and Error has the reason.</summary>
    protected virtual Task<byte[]?> Decode(byte[] stored) => Task.FromResult<byte[]?>(stored);

    private async void Load()
    {
        await request;
        if (request.Failure != WebFailure.None)
            SetError(request.Error);
        else if (await Decode(request.ResponseBytes) is { } bytes)
        {
            Finish(await Bundle.OpenAsync(bytes, SetError));
            return;
        }

        Finish(null);
    }
}
