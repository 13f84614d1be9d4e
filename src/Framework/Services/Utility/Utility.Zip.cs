/*
 * Hands the bytes to one shared helper and returns its result as it is, so the helper alone
 * decides the format; until SetZipHelper has given one, or after null, both calls throw a
 * FerroxException.
 */
namespace Ferrox;

public static partial class Utility
{
    /// <summary>Compresses bytes with the helper that the program has set.</summary>
    public static class Zip
    {
        private static IZipHelper? zipHelper;

        public interface IZipHelper
        {
            byte[] Compress(byte[] bytes);

            byte[] Decompress(byte[] bytes);
        }

        private static IZipHelper Helper => zipHelper ?? throw new FerroxException("Zip helper is invalid.");

        public static void SetZipHelper(IZipHelper? helper) => zipHelper = helper;

        public static byte[] Compress(byte[] bytes) => Helper.Compress(bytes);

        public static byte[] Decompress(byte[] bytes) => Helper.Decompress(bytes);
    }
}
