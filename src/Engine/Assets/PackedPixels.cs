namespace Pavik.Engine;

/// <summary>Where a texture's pixels lie in their bundle, so that they need not stay in memory for the few who may ask for them.</summary>
/// <param name="file">What they were built from, for messages.</param>
/// <param name="open">Gives the bytes that hold them.</param>
/// <param name="place">Of the first pixel in these bytes.</param>
internal sealed class PackedPixels(string file, Func<AssetBytes> open, int place, int length)
{
    public byte[] Read()
    {
        try
        {
            using var bytes = open();
            return bytes.ReadAll().AsSpan(place, length).ToArray();
        }
        catch (Exception failure)
        {
            Log.Error($"The pixels of '{file}' cannot be read again: {failure.Message.TrimEnd('.')}. Where somebody asks for them they are white; what is drawn stays as it is.");
            var white = new byte[length];
            white.AsSpan().Fill(byte.MaxValue);
            return white;
        }
    }
}
