namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The base of the windows with the result of a match.
/// Opened with whether the player has won (bool), and how the player's score changes (int).
/// </summary>
public abstract class MatchResultUI : UIOrderBase
{
    private const int MinStar = 1;
    private const int MaxStars = 10;
    private const int RobotStarVariance = 2;
    private const float LoserScale = 0.84f;
    private const float LoserAlpha = 0.78f;

    protected MatchResultUI() => Weight = 20;

    private protected static PvpMatchControl PvpMatch => PvpMatchControl.I;

    private protected int MyScoreChange => GetArg<int>(1);

    /// <summary>The mode of the match: one of the constants in <see cref="PvpMatchControl"/>.</summary>
    private protected abstract int Mode { get; }

    /// <summary>How many boxes the player has won today, and how many can be won in a day.</summary>
    private protected abstract (int Taken, int Most) DailyBoxCounts { get; }

    /// <summary>The id of the box that the player has won.</summary>
    private protected abstract int BoxItemId { get; }

    private static bool HasRewardBox => PvpMatch.GetTempPackages().Count > 0;

    protected override void Awake()
    {
        base.Awake();
        var isWon = GetArg<bool>(0);
        gameObject.GetComponent<KitWindowAnimation>()!.Sound = isWon ? AudioDefine.ui_victory_2028 : AudioDefine.ui_lose_2025;
        Get<Button>("Btn_next").AddClick(OnNextClick);
        Get("Img_win").SetActive(isWon);
        Get("Img_loss").SetActive(!isWon);
        Get<Text>("Txt_Reason").Content = LangText.GetText(PvpMatch.GetEndReasonKey());
        if (!PvpMatch.IsTie)
            DimLoser(Get(isWon ? "Other" : "Me"));
        ShowPlayers();
        UpdateRewardBox();
    }

    private static void DimLoser(SceneObject player)
    {
        player.Transform.LocalScale = new Vector3(LoserScale);
        player.GetComponent<CanvasGroup>()!.Alpha = LoserAlpha;
    }

    private void ShowPlayers()
    {
        var (me, other) = (PvpMatch.MyPlayerData, PvpMatch.EnemyPlayerData);
        this.ShowPlayer(me, "Text_name_my", "PlayerAvatar_self", "PlayerFlag_self");
        this.ShowPlayer(other, "Text_name_enemy", "PlayerAvatar_enemy", "PlayerFlag_enemy");
        Get<Text>("Points_my").Content = Utils_String.FormatWithSeparators(Math.Max(0, PvpMatch.CurScore));
        Get<Text>("Points_enemy").Content = Utils_String.FormatWithSeparators(Math.Max(0, PvpMatch.EnemyScore));
        Get<Text>("ZhandouliText_my").Content = PowerFormatter.Format(me?.totalRank ?? 0);
        Get<Text>("ZhandouliText_enemy").Content = PowerFormatter.Format(other?.totalRank ?? 0);
        var firstStar = ShowShipsAndGetFirstStar(me, "myship", static star => star);
        // An invented opponent's ships have no real stars, so they get random ones. A robot in place of a real player has that player's waves and stars.
        var isMade = PvpMatch.IsRobot && other is { wavesInfo: [] };
        ShowShipsAndGetFirstStar(other, "enemyship", star => isMade
            ? Math.Clamp(firstStar + Utils_Random.GetRandom(-RobotStarVariance, RobotStarVariance), MinStar, MaxStars)
            : star);
    }

    /// <returns>The star of the first ship, or 0 if there is none.</returns>
    private int ShowShipsAndGetFirstStar(PvpMatchControl.PvpPlayerData? player, string cells, Func<int, int> findStar)
    {
        var ships = (player?.shipIds ?? []).Select(PlayerShipDictionary.GetParam).OfType<PlayerShip>()
            .Where(static ship => ShipShowDataDictionary.Contain(ship.ShipID)).ToArray();
        for (var i = 0; objectList.GetValueOrDefault($"{cells}{i}") is { } cell; i++)
        {
            cell.SetActive(i < ships.Length);
            if (i >= ships.Length)
                continue;
            var look = ShipShowDataDictionary.GetParam(ships[i].ShipID)!;
            var star = findStar(ships[i].Star);
            var frame = cell.GetComponent<KitCell>()!;
            frame.Show(look.RareColor, look.icon, count: "");
            frame.SetRarityAndFrame(look.RareColor, StrConst.GetShipItemBg(isShip: true, look.RareColor));
            cell.Transform.Find("Stars")!.GetComponent<StarItem>()!.SetStar(star);
        }

        return ships.FirstOrDefault()?.Star ?? 0;
    }

    private void UpdateRewardBox()
    {
        Get<KitButton>("Btn_next").Look = HasRewardBox ? ButtonLook.Take : ButtonLook.Go;
        Get("Box").SetActive(HasRewardBox);
        Get("Ship").SetActive(!HasRewardBox);
        // Without a box the button keeps the text of the template.
        if (!HasRewardBox)
            return;
        Get<LocalisedText>("Text_next").Key = "Pvp_Victory";
        Get<Text>("BoxNote").Content = LangText.GetFormat("Pvp_BoxOfDay", DailyBoxCounts.Taken, DailyBoxCounts.Most);
        Get<KitMarkRow>("BoxesOfDay").Show(DailyBoxCounts.Taken, DailyBoxCounts.Most);
        if (STRItemDictionary.GetParam(BoxItemId) is { } box)
            Get<Image>("BoxPicture").SetSpriteAuto(box.Sprite);
    }

    private void OnNextClick()
    {
        if (HasRewardBox)
            UIModule.Show<PvpSettleRewardUI>(MyScoreChange, Mode);
        else
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
