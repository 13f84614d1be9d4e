/*
 * Flags that combine by OR: Bold | Italic gives 3.
 */
namespace Pavik.Engine;

[Flags]
public enum TextStyle
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
    BoldItalic = Bold | Italic,
}
