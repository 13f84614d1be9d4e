/*
 * Converts pixels to and from physical lengths with the one screen DPI that the program sets, and
 * numbers and texts to and from bytes. The length methods throw until ScreenDpi is positive, while
 * the byte methods need no setup. Bytes are little-endian for an int and UTF-8 for text, unless
 * the caller passes an encoding.
 */
using System.Buffers.Binary;
using System.Text;

namespace Ferrox;

public static partial class Utility
{
    /// <summary>Converts lengths on the screen, and converts numbers and texts to bytes and back.</summary>
    public static class Converter
    {
        private const float InchesToCentimeters = 2.54f;
        private const float CentimetersToInches = 0.3937008f;

        /// <summary>The dots per inch of the screen. It has to be set before lengths can be converted.</summary>
        public static float ScreenDpi { get; set; }

        /// <summary>
        /// Checked on each use, so that a DPI of 0 throws here instead of turning a division into
        /// infinity.
        /// </summary>
        private static float RequiredDpi => ScreenDpi > 0 ? ScreenDpi : throw new FerroxException("You must set screen DPI first.");

        /// <summary>
        /// At 96 DPI, 192 pixels give 2.54 * 192 / 96 = 5.08.
        /// </summary>
        public static float GetCentimetersFromPixels(float pixels) => InchesToCentimeters * pixels / RequiredDpi;

        public static float GetPixelsFromCentimeters(float centimeters) => CentimetersToInches * centimeters * RequiredDpi;

        public static float GetInchesFromPixels(float pixels) => pixels / RequiredDpi;

        public static float GetPixelsFromInches(float inches) => inches * RequiredDpi;

        /// <summary>The bytes of the number, with the least significant byte first.</summary>
        public static byte[] GetBytesFromInt(int value)
        {
            var bytes = new byte[sizeof(int)];
            BinaryPrimitives.WriteInt32LittleEndian(bytes, value);
            return bytes;
        }

        /// <summary>
        /// Reads four bytes from startIndex on and ignores the rest; if fewer are left, it throws
        /// ArgumentOutOfRangeException.
        /// </summary>
        public static int GetIntFromBytes(byte[] bytes, int startIndex = 0) => BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(startIndex));

        public static string GetStringFromBytes(byte[] bytes) => Encoding.UTF8.GetString(bytes ?? throw new FerroxException("Bytes is invalid."));

        public static byte[] GetBytesFromString(string text) => Encoding.UTF8.GetBytes(text);

        public static string GetString(byte[] value) => GetString(value, Encoding.UTF8);

        /// <summary>
        /// A null array passes as length 0, so that the last overload can reject it with a
        /// FerroxException.
        /// </summary>
        public static string GetString(byte[] value, Encoding encoding) => GetString(value, 0, value?.Length ?? 0, encoding);

        public static string GetString(byte[] value, int index, int count) => GetString(value, index, count, Encoding.UTF8);

        public static string GetString(byte[] value, int index, int count, Encoding encoding)
        {
            if (value is null)
                throw new FerroxException("Value is invalid.");
            return (encoding ?? throw new FerroxException("Encoding is invalid.")).GetString(value, index, count);
        }
    }
}
