using System.Collections.Concurrent;

namespace Pavik.Engine;

/// <summary>Finds pictures that are still in use although their bundle was closed, so that opening the bundle again does not load them a second time.</summary>
internal sealed class LiveTextureCache
{
    private readonly ConcurrentDictionary<CacheKey, WeakReference<object>> texturesByKey = [];

    /// <summary>Prepares a picture, or finds the one that is still in use; any thread may call this.</summary>
    /// <param name="checkSum">The checksum of the picture's bytes, which tells this picture from another version of the same file.</param>
    /// <param name="unpack">Called only if the picture is not in use already.</param>
    public PreparedAsset GetOrPrepare(string file, int packedLength, int checkSum, Func<PreparedAsset> unpack)
    {
        var mark = new CacheKey(file, packedLength, checkSum);
        if (texturesByKey.GetValueOrDefault(mark)?.TryGetTarget(out var living) == true)
            return new PreparedAsset(() => living, []);
        var prepared = unpack();
        return prepared with { Create = CreateAndCache };

        object? CreateAndCache()
        {
            var made = prepared.Create();
            if (made is not null)
                texturesByKey[mark] = new WeakReference<object>(made);
            return made;
        }
    }

    private readonly record struct CacheKey(string File, int PackedLength, int CheckSum);
}
