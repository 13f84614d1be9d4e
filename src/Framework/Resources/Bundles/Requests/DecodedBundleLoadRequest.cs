namespace AssetBundles;

/// <summary>Loads a bundle whose whole file is enciphered.</summary>
/// <param name="key">The key; null or empty means the usual one.</param>
internal sealed class DecodedBundleLoadRequest(string address, string? key) : WebBundleLoadRequest(address)
{
    protected override async Task<byte[]?> Decode(byte[] stored) => await Runtime.Current.BackgroundWork.Run("a bundle", () => Decrypt(stored));

    private byte[]? Decrypt(byte[] stored)
    {
        try
        {
            return FileCryptoHelper.DecryptBytes(stored, key);
        }
        catch (InvalidDataException failure)
        {
            SetError(failure.Message);
            return null;
        }
    }
}
