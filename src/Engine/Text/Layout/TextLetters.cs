using System.Text;

namespace Pavik.Engine;

/// <summary>A text's characters with their glyphs, without its tags. They stay the same if the font size or the width of the text changes.</summary>
internal sealed class TextLetters
{
    private const int TabWidthInBlanks = 4;

    // The last character that is kerned: certain pairs of Latin, Greek and Cyrillic letters stand closer together; all other characters keep their distance.
    private const char MaxKernedCharacter = '\u052F';

    private readonly RichTextTagReader tagReader = new();
    private Letter[] letters = [];
    private int count;

    public ReadOnlySpan<Letter> All => letters.AsSpan(0, count);

    public void ParseText(ReadOnlySpan<char> text, in TextFormat format, GlyphFinder glyphs)
    {
        // A character gives one letter at most, so this is room enough for all.
        if (letters.Length < text.Length)
            letters = new Letter[Math.Max(text.Length, letters.Length * 2)];
        count = 0;
        tagReader.Clear();
        while (text.Length > 0)
        {
            var taken = format.IsRichText ? ParseMarkup(text, format) : 0;
            text = text[(taken > 0 ? taken : AddNextCharacter(text, format, glyphs))..];
        }
    }

    /// <summary>Reads a tag, or a line end written as \n, and returns its length; 0 when plain text comes.</summary>
    private int ParseMarkup(ReadOnlySpan<char> text, in TextFormat format)
    {
        if (text[0] == '<')
            return tagReader.ReadTag(text);
        if (text[0] != '\\' || !text.StartsWith(@"\n"))
            return 0;
        AddBlank('\n', 0, format);
        return 2;
    }

    private int AddNextCharacter(ReadOnlySpan<char> text, in TextFormat format, GlyphFinder glyphs)
    {
        Rune.DecodeFromUtf16(text, out var rune, out var length);
        var style = format.Style | tagReader.Style;
        if (rune.Value == '\t')
            AddBlank('\t', TabWidthInBlanks * glyphs.Find(' ', style).Advance, format);
        else if (IsInvisibleCharacter(rune.Value))
            AddBlank(text[0], 0, format);
        else
            AddLetter(text[0], glyphs.Find(rune.Value, style), format);
        // The second half of a surrogate pair gets an empty letter, so that there is one letter for each character.
        if (length == 2)
            AddBlank(text[1], 0, format);
        return length;
    }

    private void AddLetter(char character, in Glyph glyph, in TextFormat format)
    {
        var size = GetSizeFactor(format);
        if (count > 0 && character <= MaxKernedCharacter)
            ApplyKerning(ref letters[count - 1], glyph);
        letters[count++] = new Letter(character, glyph, glyph.Advance * size, size, tagReader.Color);
    }

    private static void ApplyKerning(ref Letter before, in Glyph glyph)
    {
        if (before.Character <= MaxKernedCharacter && before.Glyph is { } left && left.Face == glyph.Face)
            before = before with { Advance = before.Advance + left.Face.FindKerning(left.Index, glyph.Index) * before.SizeFactor };
    }

    private void AddBlank(char character, float advance, in TextFormat format)
    {
        var size = GetSizeFactor(format);
        letters[count++] = new Letter(character, null, advance * size, size, null);
    }

    private float GetSizeFactor(in TextFormat format) => tagReader.FontSize > 0 ? tagReader.FontSize / Math.Max(1, format.FontSize) : 1;

    /// <summary>Whether a character is invisible: a line end, control character, joiner, or mark that chooses a variant of the character before.</summary>
    private static bool IsInvisibleCharacter(int codePoint)
        => codePoint is < ' ' or 0x7F or 0xFEFF or >= 0x200B and <= 0x200F or >= 0xFE00 and <= 0xFE0F;
}
