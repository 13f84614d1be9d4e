namespace Pavik.Engine;

/// <summary>What an input field takes.</summary>
public enum TypedContent
{
    Any,

    /// <summary>Digits with a minus before them at the most.</summary>
    Integer,

    /// <summary>An integer that may go on behind a point.</summary>
    Decimal,

    /// <summary>Anything, shown as dots.</summary>
    Password,
}
