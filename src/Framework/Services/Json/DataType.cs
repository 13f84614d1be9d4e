namespace Ferrox.Tools;

/// <summary>The kinds of values in JSON.</summary>
public static class DataType
{
    public const string NUMBER = "number";
    public const string STRING = "string";
    public const string BOOL = "bool";
    public const string ARRAY = "array";
    public const string DICTIONARY = "dictionary";
    public const string OBJECT = "object";

    /// <summary>A value that JSON cannot express.</summary>
    public const string OTHER = "other";
}
