/*
 * Builds the fallback font from a width limit and lists of family names, one list for all
 * languages and one each for Chinese, Japanese and Korean scripts.
 */
namespace Pavik.Engine;

/// <summary>The font of texts that name none: squared, clear letters where the system has them.</summary>
internal static class DefaultFonts
{
    /// <summary>
    /// Each call makes a new Font. Letters averaging 0.5 of the font size would be narrowed to
    /// 0.465 / 0.5 = 0.93.
    /// </summary>
    public static Font CreateDefaultFont() => new()
    {
        Name = "usual",
        MaxAverageLetterWidth = 0.465f,
        Families =
        [
            new("", "Play", "Bahnschrift", "Avenir Next", "Segoe UI", "Noto Sans", "DejaVu Sans", "Liberation Sans"),
            new("zh-Hans", "Noto Sans CJK SC", "Source Han Sans SC", "Microsoft YaHei", "PingFang SC", "WenQuanYi Micro Hei"),
            new("zh-Hant", "Noto Sans CJK TC", "Source Han Sans TC", "Microsoft JhengHei", "PingFang TC"),
            new("ja", "Noto Sans CJK JP", "Source Han Sans", "Yu Gothic UI", "Hiragino Sans"),
            new("ko", "Noto Sans CJK KR", "Source Han Sans K", "Malgun Gothic", "Apple SD Gothic Neo"),
        ],
    };
}
