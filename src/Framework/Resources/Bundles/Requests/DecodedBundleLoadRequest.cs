namespace AssetBundles;

/// <summary>Fetches a bundle that is stored enciphered as a whole.</summary>
/// <param name="key">Empty for the usual one.</param>
internal sealed class DecodedBundleLoadRequest(string address, string? key) : WebBundleLoadRequest(address)
{
    protected override async Task<byte[]?> Decode(byte[] stored) => await Runtime.Current.Background.Run("a bundle", () => Decipher(stored));

    private byte[]? Decipher(byte[] stored)
    {
        try
        {
            return FileCryptoHelper.DecryptBytes(stored, key);
        }
        catch (InvalidDataException failure)
        {
            Fail(failure.Message);
            return null;
        }
    }
}
