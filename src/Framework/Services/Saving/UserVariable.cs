namespace Ferrox;

/// <summary>One key of <see cref="UserDataPrefs"/> with its three values, as it is saved in the file.</summary>
public sealed class UserVariable
{
    public string? Key;
    public string? StrVar;
    public int IntVar;
    public float FloatVar;
}
