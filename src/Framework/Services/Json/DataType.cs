namespace Ferrox.Tools;

/// <summary>What a value is in JSON.</summary>
public static class DataType
{
    public const string NUMBER = "number";
    public const string STRING = "string";
    public const string BOOL = "bool";
    public const string ARRAY = "array";
    public const string DICTIONARY = "dictionary";
    public const string OBJECT = "object";

    /// <summary>It has no form in JSON.</summary>
    public const string OTHER = "other";
}
