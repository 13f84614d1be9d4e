namespace Pavik.Engine;

/// <summary>Which texts an input field accepts.</summary>
public enum InputContentType
{
    Any,

    /// <summary>Digits, and perhaps a minus before them.</summary>
    Integer,

    /// <summary>An integer, and perhaps decimal places.</summary>
    Decimal,

    /// <summary>Anything, shown as dots.</summary>
    Password,
}
