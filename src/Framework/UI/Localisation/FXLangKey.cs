namespace Ferrox;

/// <summary>Some keys of the table with the framework's own texts.</summary>
public static class FXLangKey
{
    public const string Sdk_UserProtocol = "Sdk_UserProtocol";
    public const string Sdk_Policy = "Sdk_Policy";
    public const string Sdk_And = "Sdk_And";
}
