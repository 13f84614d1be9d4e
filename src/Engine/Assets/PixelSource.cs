namespace Pavik.Engine;

/// <summary>Where a texture's pixels lie in their bundle, so that they need not stay in memory: code seldom reads them.</summary>
/// <param name="file">The content file from which the pixels were built, for messages.</param>
/// <param name="open">Opens the unpacked bytes that contain the pixels.</param>
/// <param name="place">Where the first pixel is in these bytes.</param>
internal sealed class PixelSource(string file, Func<AssetByteReader> open, int place, int length)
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
            Log.Error($"The pixels of '{file}' cannot be read again: {failure.Message.TrimEnd('.')}. "
                + "Code that needs them gets white pixels, but the picture on the screen does not change.");
            var white = new byte[length];
            white.AsSpan().Fill(byte.MaxValue);
            return white;
        }
    }
}
