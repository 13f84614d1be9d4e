/*
 * Hands JSON work to one shared helper, which must be set before the first conversion, because
 * each call throws a FerroxException while it is null.
 */
namespace Ferrox;

public static partial class Utility
{
    /// <summary>Reads and writes JSON with the helper that the program has set.</summary>
    public static class Json
    {
        private static IJsonHelper? jsonHelper;

        public interface IJsonHelper
        {
            string ToJson(object value);

            T ToObject<T>(string json);
        }

        private static IJsonHelper Helper => jsonHelper ?? throw new FerroxException("JSON helper is invalid.");

        public static void SetJsonHelper(IJsonHelper? helper) => jsonHelper = helper;

        public static string ToJson(object value) => Helper.ToJson(value);

        /// <summary>
        /// The bytes are the helper's text in UTF-8, which the byte overload of ToObject reads
        /// back.
        /// </summary>
        public static byte[] ToJsonData(object value) => Converter.GetBytesFromString(ToJson(value));

        public static T ToObject<T>(string json) => Helper.ToObject<T>(json);

        /// <summary>
        /// Null data throws in Converter, before the helper is looked up.
        /// </summary>
        public static T ToObject<T>(byte[] jsonData) => ToObject<T>(Converter.GetStringFromBytes(jsonData));
    }
}
