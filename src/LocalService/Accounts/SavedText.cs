namespace Pavik.LocalService.Accounts;

/// <summary>What an account holds under one key. Version -1 with an empty text stands for nothing.</summary>
internal readonly record struct SavedText(string Text, int Version)
{
    public static readonly SavedText None = new("", -1);
}
