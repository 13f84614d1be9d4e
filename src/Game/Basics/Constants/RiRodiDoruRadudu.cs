namespace Proj_pavik;

/// <summary>Switches for developers, such as guides on or off. The boot scene sets them for a build.</summary>
public sealed class RiRodiDoruRadudu : SingletonComponent<RiRodiDoruRadudu>
{
    private const string AccountKey = "UserName";
    private const string InputObjectPath = "Main/EventSystem";

    public LoginEnum qd_Local = LoginEnum.内网;
    public LoginEnum qd_Out = LoginEnum.谷歌;
    public RankEnum rankEnum = RankEnum.谷歌;
    public string UserAccountName = "Test123";
    public bool OpenAccount;

    /// <summary>Whether the game stores the developer's account name. It is always false when the game starts.</summary>
    public bool UseAccountName;

    /// <summary>Whether the game shows guides (tutorials).</summary>
    public bool OpenGuide;

    /// <summary>Whether the game records the table rows that the first battle uses.</summary>
    public bool OpenFirstBattleCollect;

    /// <summary>The number of the configuration folder.</summary>
    public int UseConfigID = 1;

    public string ActivityTest = "";
    public bool usingSever = true;
    public bool HaveNet = true;
    public int GameVersion = 2000;

    public static bool GameWillQuit => Runtime.Current.IsQuitting;

    /// <summary>The source of the touches that steer the player's ship. Each game has its own.</summary>
    public InputSource InputOverride
        => field.IsAlive() ? field : field = (Runtime.Current.Scenes.FindActiveObject(InputObjectPath) ?? SceneObject).AddComponent<InputSource>();

    /// <summary>Calls <see cref="ResetUserName"/>; for buttons in templates.</summary>
    public void ResetUserName1() => ResetUserName(null);

    /// <summary>Lets the game log in as a new player from now on.</summary>
    /// <param name="ignored">Not used; text fields pass their text here.</param>
    public void ResetUserName(string? ignored)
    {
        UserAccountName = Utils_Random.GetRandom(1_000_000, 9_999_999).ToString();
        if (UseAccountName)
            Preferences.Set(AccountKey, UserAccountName);
        (GetComponent<LoginTest>() ?? AddComponent<LoginTest>()).DeviceId = UserAccountName;
    }

    /// <summary>Returns the account of a player who has not registered: the one used before or, the first time, the id of the device.</summary>
    public string GetUserInfo()
    {
        var account = Preferences.GetText(AccountKey);
        if (account.Length == 0)
        {
            Utils_Log.Log("使用设备码登录");
            account = AppInfoManager.Instance.GetDeviceId() is { Length: > 0 } id ? id : Runtime.Current.Device.Id;
            Preferences.Set(AccountKey, account);
        }

        CLog.Log("游客获取设备，登录的账号:", new RedactedText(account));
        return account;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ServerChoice.Current.Apply(this);
        OpenGuide &= !PavikMainControl.BeginsWithoutGuides;
    }

    protected override void OnStarted()
    {
        UseAccountName = false;
        if (OpenFirstBattleCollect)
            EnemyConfigDictionary.OpenCollect = EnemyTeamDictionary.OpenCollect = StageDictionary.OpenCollect = WeaponDictionary.OpenCollect = true;
    }
}
