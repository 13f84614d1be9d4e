namespace Ferrox;

/// <summary>The content of the file of <see cref="UserDataPrefs"/>.</summary>
public sealed class UserData
{
    public List<UserVariable>? UserDataList;
}
