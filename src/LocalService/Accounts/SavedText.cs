namespace Pavik.LocalService.Accounts;

/// <summary>The data of an account under one key. If there is none, the text is empty and the version is -1.</summary>
internal readonly record struct SavedText(string Text, int Version)
{
    public static readonly SavedText None = new("", -1);
}
