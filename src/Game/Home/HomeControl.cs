namespace Proj_pavik;

/// <summary>The home screen: where the player comes to from everywhere.</summary>
public sealed class HomeControl : RichControlBase<HomeControl>
{
    private const int Music = 1002;

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.EnterHome, EnterHome);
        base.DefaultListener();
        SwitchListener(true);
    }

    /// <summary>Whether the screen is open to the player; if not, a message can say what is missing.</summary>
    public static bool CheckJumpUI(UIEnum screen, bool showMessage)
        => JumpUICheckDictionary.GetParamList().Exists(row => row.EnumCount == screen && PlayDataManager.Instance.CheckPassWithUnlock(row.LevelLimit, showMessage));

    /// <summary>Leaves home for a battle with the chosen ships.</summary>
    /// <param name="returnScreen">Opened when the player comes back.</param>
    public void EnterBattle(int stageId, int[] items, int mode, UIEnum returnScreen, string[]? extraInfo) { }

    /// <summary>Leaves home for a battle.</summary>
    /// <inheritdoc cref="EnterBattle(int, int[], int, UIEnum, string[])"/>
    public void EnterBattle(int stageId, int[] ships, int[] wingmen, int[] items, int mode, UIEnum returnScreen, string[]? extraInfo, object?[]? returnArguments) { }

    /// <summary>Closes everything that belongs to the home screen.</summary>
    public void ClearHome() { }

    // Everything that the home scene shows is there as soon as it is loaded.
    private static void EnterHome(object?[]? args)
    {
        UIAudioManager.Instance.Play(AudioCompositeType.Single, Music);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.Home);
        TempDataManager.Instance.ObtainSaveData();
        LoadingControl.Instance.CloseLoading();
        new VersionManager().CheckVerionReward();
        PlayerShipControl.I.CheckShipInBattle();
        CloudSaveManager.Instance.GameVersion = RiRodiDoruRadudu.Instance.GameVersion;
    }
}
