namespace Ferrox;

/// <summary>One key of <see cref="UserDataPrefs"/> with its three slots, as it stands in the file.</summary>
public sealed class UserVariable
{
    public string? Key;
    public string? StrVar;
    public int IntVar;
    public float FloatVar;
}
