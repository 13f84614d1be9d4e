namespace Ferrox;

/// <summary>Keys of the framework's packed text table.</summary>
public static class FXLangKey
{
    public const string Sdk_UserProtocol = "Sdk_UserProtocol";
    public const string Sdk_Policy = "Sdk_Policy";
    public const string Sdk_And = "Sdk_And";
}
