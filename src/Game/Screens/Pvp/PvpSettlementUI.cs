using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Who has won a ranked match. Opened with whether that was the player (bool), and how his score changes and the opponent's (int, int).</summary>
public sealed class PvpSettlementUI : UIOrderBase
{
    private const int LeastStar = 1;
    private const int MostStars = 10;
    private const int RobotStars = 2;
    private const float LoserScale = 0.84f;
    private const float LoserAlpha = 0.78f;

    private int myChange;

    public PvpSettlementUI() => Weight = 20;

    private static PvpMatchControl Match => PvpMatchControl.I;

    private static bool HasBox => Match.GetTempPackages().Count > 0;

    protected override void Awake()
    {
        base.Awake();
        var isWon = GetArg<bool>(0);
        myChange = GetArg<int>(1);
        Get<Button>("Btn_next").AddClick(OnNextClick);
        Get("Img_win").SetActive(isWon);
        Get("Img_loss").SetActive(!isWon);
        var loser = Get(isWon ? "Other" : "Me");
        loser.Transform.LocalScale = new Vector3(LoserScale);
        loser.GetComponent<CanvasGroup>()!.Alpha = LoserAlpha;
        ShowResult(GetArg<int>(2));
    }

    private void ShowResult(int otherChange)
    {
        Get<KeyedText>("Text_next").Key = HasBox ? "Pvp_Victory" : "Pvp_Lose";
        Get<KitButton>("Btn_next").Look = HasBox ? ButtonLook.Take : ButtonLook.Go;
        var (me, other) = (Match.MyPlayerData, Match.EnemyPlayerData);
        this.ShowPlayer(me, "Text_name_my", "PlayerAvatar_self", "PlayerFlag_self");
        this.ShowPlayer(other, "Text_name_enemy", "PlayerAvatar_enemy", "PlayerFlag_enemy");
        Get<Text>("Points_my").Content = Utils_String.GetFullNumber(Math.Max(0, Match.CurScore));
        Get<Text>("Points_enemy").Content = Utils_String.GetFullNumber(Math.Max(0, Match.EnemyScore));
        ShowStanding(me, myChange, "my");
        ShowStanding(other, otherChange, "enemy");
        var firstStar = ShowShips(me, "myship", static star => star);
        // Nobody has given a robot's ships their stars.
        ShowShips(other, "enemyship", star => Match.IsRobot ? Math.Clamp(firstStar + Utils_Random.GetRandom(-RobotStars, RobotStars), LeastStar, MostStars) : star);
        ShowNextRank((me?.rankScore ?? 0) + myChange);
        ShowBox();
    }

    private void ShowStanding(PvpPlayerData? player, int change, string side)
    {
        var score = player?.rankScore ?? 0;
        this.ShowRank(score, $"Text_rank_{side}", $"Img_rank_{side}");
        Get<Text>($"ZhandouliText_{side}").Content = PowerText.Write(player?.totalRank ?? 0);
        Get<Text>($"Text_score_{side}").Content = change >= 0 ? $"{score + change}[<color=#41ff45>+{change}</color>]" : $"{score + change}[<color=#ff0000>{change}</color>]";
    }

    /// <returns>The star of the first one; 0 for none.</returns>
    private int ShowShips(PvpPlayerData? player, string cells, Func<int, int> findStar)
    {
        var ships = (player?.shipIds ?? []).Select(PlayerShipDictionary.GetParam).OfType<PlayerShip>().Where(static ship => ShipShowDataDictionary.Contain(ship.ShipID)).ToArray();
        for (var i = 0; Find($"{cells}{i}") is { } cell; i++)
        {
            cell.SetActive(i < ships.Length);
            if (i >= ships.Length)
                continue;
            var look = ShipShowDataDictionary.GetParam(ships[i].ShipID)!;
            var star = findStar(ships[i].Star);
            var frame = cell.GetComponent<KitCell>()!;
            frame.Show(look.RareColor, look.icon, count: "");
            frame.Wear(look.RareColor, StrConst.GetShipItemBg(isShip: true, look.RareColor));
            cell.Transform.Find("Stars")!.GetComponent<StarItem>()!.SetStar(star);
        }

        return ships.FirstOrDefault()?.Star ?? 0;
    }

    private SceneObject? Find(string outlet) => objectList.GetValueOrDefault(outlet);

    private void ShowNextRank(int score)
    {
        if (GetRankConfigByScore(score) is not { ScoreSection: [var least, var next, ..] } rank)
            return;
        var following = PvpRankConfigDictionary.GetParam(rank.id + 1);
        Get("RankWay").SetActive(following is not null);
        if (following is null)
            return;
        Get<KitBar>("RankBar").Show((score - least) / (float)(next - least));
        Get<Text>("RankNote").Content = LangText.GetFormat("Pvp_ToRank", Utils_String.GetFullNumber(next - score), LangText.GetText(following.Name));
    }

    private void ShowBox()
    {
        Get("Box").SetActive(HasBox);
        Get("Ship").SetActive(!HasBox);
        if (!HasBox)
            return;
        var taken = DailyDataControl.I.GetData(StrConst.PvpDailyGetRewardCount);
        Get<Text>("BoxNote").Content = LangText.GetFormat("Pvp_BoxOfDay", taken, BoxesOfDay);
        Get<KitScale>("BoxesOfDay").Show(taken, BoxesOfDay);
        if (STRItemDictionary.GetParam(RankRewards.FindBox(GetRankConfigByScore(Match.GetPvpRankScore() - myChange))) is { } box)
            Get<Image>("BoxPicture").SetSpriteAuto(box.Sprite);
    }

    private void OnNextClick()
    {
        if (HasBox)
            Module.Show<PvpSettleRewardUI>(myChange, RankedMode);
        else
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }
}
