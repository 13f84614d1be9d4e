using System.Text.RegularExpressions;

namespace Ferrox;

public static partial class Utility
{
    /// <summary>Helpers for texts: formatting, splitting into lines, and names of types and fields.</summary>
    public static partial class Text
    {
        /// <summary>Fills the numbered placeholders of the format.</summary>
        public static string Format(string format, params ReadOnlySpan<object?> args)
            => string.Format(format ?? throw new FerroxException("Format is invalid."), args);

        /// <inheritdoc cref="Format(string, ReadOnlySpan{object?})"/>
        public static string Format(string format, object?[] args)
            => string.Format(format ?? throw new FerroxException("Format is invalid."), args ?? throw new FerroxException("Args is invalid."));

        /// <summary>Splits a text into lines, with any kind of line ends. A line end at the end of the text does not add an empty line.</summary>
        public static string[] SplitToLines(string? text)
        {
            if (string.IsNullOrEmpty(text))
                return [];
            var lines = text.Split(["\r\n", "\r", "\n"], StringSplitOptions.None);
            return lines[^1].Length == 0 ? lines[..^1] : lines;
        }

        /// <summary>The full name of a type, followed by a dot and the given name if there is one. Managers use it as a key.</summary>
        public static string GetFullName(Type type, string? name = null)
            => string.IsNullOrEmpty(name) ? type.FullName! : $"{type.FullName}.{name}";

        public static string GetFullName<T>(string? name = null) => GetFullName(typeof(T), name);

        /// <summary>Writes a field's name as separate words: "m_MaxHPValue" becomes "Max HP Value".</summary>
        public static string FieldNameForDisplay(string? fieldName)
            => string.IsNullOrEmpty(fieldName) ? "" : WordStartPattern().Replace(FieldPrefixPattern().Replace(fieldName, ""), " $1").TrimStart();

        [GeneratedRegex("^m_")]
        private static partial Regex FieldPrefixPattern();

        [GeneratedRegex("((?<=[a-z])[A-Z]|[A-Z](?=[a-z]))")]
        private static partial Regex WordStartPattern();
    }
}
