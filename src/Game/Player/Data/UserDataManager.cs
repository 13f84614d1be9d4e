namespace Proj_pavik;

/// <summary>What the player owns, and the name.</summary>
public sealed class UserDataManager : Singleton<UserDataManager>
{
    /// <summary>The maps on which bag, hangar and crew work; another object after every load.</summary>
    public UserRunTimedata RunTimeData { get; private set; } = new();

    public string UserNickName { get; set; } = "";

    public void OnInit(UserSaveData? saved, bool isNewSave) { }

    public UserSaveData OnSave() => new();

    /// <summary>Whether the player can take this name.</summary>
    public bool CheckName(string name) => false;

    public int GetUserAvatar() => 1;

    public void SetUserAvatar(int avatarId) { }
}
