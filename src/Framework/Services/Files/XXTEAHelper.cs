using System.Text;

namespace Ferrox.Tools;

/// <summary>The cipher for saved and shipped files. It only keeps people from reading them at a glance, and does not detect changes.</summary>
public static class XXTEAHelper
{
    private const uint Delta = 0x9E3779B9;
    private const int KeyWordCount = 4;

    /// <param name="key">The key. Only its first eight characters are used.</param>
    public static byte[] Encrypt(byte[] data, string key) => Encrypt(data, Encoding.Unicode.GetBytes(key));

    public static byte[] Encrypt(byte[] data, byte[] key)
        => data.Length == 0 ? data : WordsToBytes(Encrypt(BytesToWords(data, withLength: true), BytesToWords(key, withLength: false)), withLength: false);

    /// <summary>Encrypts the words in the given array. An array with fewer than two words does not change.</summary>
    public static uint[] Encrypt(uint[] data, uint[] key)
    {
        if (data.Length < 2)
            return data;
        key = PadKey(key);
        var sum = 0u;
        var before = data[^1];
        for (var round = GetRoundCount(data); round > 0; round--)
        {
            sum += Delta;
            for (var i = 0; i < data.Length; i++)
                before = data[i] += Mix(sum, data[i + 1 < data.Length ? i + 1 : 0], before, i, key);
        }

        return data;
    }

    /// <inheritdoc cref="Encrypt(byte[], string)"/>
    /// <exception cref="InvalidDataException">The data is damaged, or was encrypted with another key. This is detected in most cases.</exception>
    public static byte[] Decrypt(byte[] data, string key) => Decrypt(data, Encoding.Unicode.GetBytes(key));

    /// <inheritdoc cref="Decrypt(byte[], string)"/>
    public static byte[] Decrypt(byte[] data, byte[] key)
        => data.Length == 0 ? data : WordsToBytes(Decrypt(BytesToWords(data, withLength: false), BytesToWords(key, withLength: false)), withLength: true);

    /// <inheritdoc cref="Encrypt(uint[], uint[])"/>
    public static uint[] Decrypt(uint[] data, uint[] key)
    {
        if (data.Length < 2)
            return data;
        key = PadKey(key);
        var after = data[0];
        for (var sum = (uint)GetRoundCount(data) * Delta; sum != 0; sum -= Delta)
            for (var i = data.Length - 1; i >= 0; i--)
                after = data[i] -= Mix(sum, after, data[i > 0 ? i - 1 : data.Length - 1], i, key);
        return data;
    }

    private static int GetRoundCount(uint[] data) => 6 + 52 / data.Length;

    private static uint Mix(uint sum, uint after, uint before, int index, uint[] key)
        => (((before >> 5) ^ (after << 2)) + ((after >> 3) ^ (before << 4)))
            ^ ((sum ^ after) + (key[(index & 3) ^ (int)((sum >> 2) & 3)] ^ before));

    private static uint[] PadKey(uint[] key) => key.Length >= KeyWordCount ? key : [.. key, .. new uint[KeyWordCount - key.Length]];

    private static uint[] BytesToWords(byte[] bytes, bool withLength)
    {
        var count = (bytes.Length + sizeof(uint) - 1) / sizeof(uint);
        var words = new uint[withLength ? count + 1 : count];
        Buffer.BlockCopy(bytes, 0, words, 0, bytes.Length);
        if (withLength)
            words[^1] = (uint)bytes.Length;
        return words;
    }

    private static byte[] WordsToBytes(uint[] words, bool withLength)
    {
        var length = (uint)(words.Length * sizeof(uint));
        if (withLength)
            length = words[^1] <= length ? words[^1] : throw new InvalidDataException("The data cannot be deciphered.");
        var bytes = new byte[length];
        Buffer.BlockCopy(words, 0, bytes, 0, bytes.Length);
        return bytes;
    }
}
