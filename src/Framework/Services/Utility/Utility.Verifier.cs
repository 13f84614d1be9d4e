using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Ferrox;

public static partial class Utility
{
    /// <summary>Calculates checksums of bytes and files.</summary>
    public static class Verifier
    {
        private const uint Crc32Polynomial = 0xEDB88320;
        private static readonly uint[] Crc32Table = CreateCrc32Table();

        /// <summary>The CRC-32 checksum, with the most significant byte first; zeros if there are no bytes.</summary>
        public static byte[] GetCrc32(byte[]? bytes)
        {
            using var stream = new MemoryStream(bytes ?? []);
            return GetCrc32(stream);
        }

        /// <summary>The CRC-32 checksum of a file, which is read in pieces; zeros if there is no such file.</summary>
        public static byte[] GetCrc32(string filePath)
        {
            using var stream = File.Exists(filePath) ? File.OpenRead(filePath) : Stream.Null;
            return GetCrc32(stream);
        }

        /// <summary>The MD5 digest as 32 lower-case hexadecimal digits.</summary>
        public static string GetMD5(byte[] bytes) => Convert.ToHexStringLower(MD5.HashData(bytes));

        private static byte[] GetCrc32(Stream stream)
        {
            var hash = uint.MaxValue;
            var buffer = new byte[4096];
            int count;
            while ((count = stream.Read(buffer)) > 0)
                foreach (var value in buffer.AsSpan(0, count))
                    hash = Crc32Table[(byte)(hash ^ value)] ^ (hash >> 8);
            var digest = new byte[sizeof(uint)];
            BinaryPrimitives.WriteUInt32BigEndian(digest, ~hash);
            return digest;
        }

        private static uint[] CreateCrc32Table()
        {
            var table = new uint[256];
            for (var i = 0u; i < table.Length; i++)
            {
                table[i] = i;
                for (var bit = 0; bit < 8; bit++)
                    table[i] = (table[i] & 1) == 0 ? table[i] >> 1 : (table[i] >> 1) ^ Crc32Polynomial;
            }

            return table;
        }
    }
}
