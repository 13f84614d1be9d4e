namespace Ferrox;

public static partial class Utility
{
    /// <summary>Changes bytes with XOR, so that they cannot be read at a glance. The same call restores them.</summary>
    public static class XorCipher
    {
        private const int QuickXorByteCount = 220;

        /// <summary>Returns a copy in which only the beginning is changed.</summary>
        public static byte[]? GetQuickXorBytes(byte[]? bytes, byte[] code) => GetXorBytes(bytes, code, QuickXorByteCount);

        /// <summary>Returns a copy in which this many bytes are changed. If the length is below 1 or too large, all bytes are.</summary>
        public static byte[]? GetXorBytes(byte[]? bytes, byte[] code, int length = 0)
        {
            if (bytes is null)
                return null;
            if (code is null)
                throw new FerroxException("Code is invalid.");
            if (code.Length == 0)
                throw new FerroxException("Code length is invalid.");
            var changed = (byte[])bytes.Clone();
            var end = length < 1 ? bytes.Length : Math.Min(length, bytes.Length);
            for (var i = 0; i < end; i++)
                changed[i] ^= code[i % code.Length];
            return changed;
        }
    }
}
