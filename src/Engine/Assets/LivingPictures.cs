using System.Collections.Concurrent;

namespace Pavik.Engine;

/// <summary>Finds the pictures that outlived their bundle, so that opening it again does not bring them a second time.</summary>
internal sealed class LivingPictures
{
    private readonly ConcurrentDictionary<Mark, WeakReference<object>> pictures = [];

    /// <summary>On any thread.</summary>
    /// <param name="checkSum">Of its bytes: others under the same name are another picture.</param>
    /// <param name="unpack">Called only if nobody uses the picture.</param>
    public PreparedAsset Prepare(string file, int packedLength, int checkSum, Func<PreparedAsset> unpack)
    {
        var mark = new Mark(file, packedLength, checkSum);
        if (pictures.GetValueOrDefault(mark)?.TryGetTarget(out var living) == true)
            return new PreparedAsset(() => living, []);
        var prepared = unpack();
        return prepared with { Make = MakeAndRemember };

        object? MakeAndRemember()
        {
            var made = prepared.Make();
            if (made is not null)
                pictures[mark] = new WeakReference<object>(made);
            return made;
        }
    }

    private readonly record struct Mark(string File, int PackedLength, int CheckSum);
}
