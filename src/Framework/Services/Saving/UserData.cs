namespace Ferrox;

/// <summary>The whole file of <see cref="UserDataPrefs"/>.</summary>
public sealed class UserData
{
    public List<UserVariable>? UserDataList;
}
