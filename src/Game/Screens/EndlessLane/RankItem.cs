namespace Proj_pavik.UI.MainMenu;

/// <summary>A row on the leaderboard of the endless lane.</summary>
public sealed class RankItem : BaseItem
{
    private const int Unranked = -1;
    private const int LastMedalRank = 3;

    private static string OwnAvatarSpriteName => PlayerAvatarDictionary.GetParam(UserDataManager.Instance.GetUserAvatar())?.avatarSprite ?? "";

    /// <summary>Returns the player's own picture for the player's entry, and a helmet for all others, whose pictures the leaderboard doesn't have.</summary>
    public static string GetAvatarSpriteName(RRQDD? entry)
        => $"{entry?.ext?.uid}" == ServerControl.GetUID() ? OwnAvatarSpriteName : RankInfoItem.DefaultAvatarSpriteName;

    public void Init(RRQDD entry)
    {
        Init(BotRankHelper.GetDisplayName(entry.ext?.GetNickName() ?? ""), entry.score, entry.no);
        Get<Image>("img_myAvatarDef").SetSpriteAuto(GetAvatarSpriteName(entry));
    }

    /// <param name="rank">The place on the leaderboard, from 1; -1 if the player has none.</param>
    public void Init(string name, int score, int rank)
    {
        Get<Text>("PlayerName").Content = name;
        Get<Text>("FinishCount").Content = $"{score}";
        SetRanking(rank);
    }

    /// <inheritdoc cref="Init(string, int, int)"/>
    public void SetRanking(int rank)
    {
        var hasMedal = rank is >= 1 and <= LastMedalRank;
        Get("RankImg").SetActive(hasMedal);
        Get("RankTxt").SetActive(!hasMedal);
        if (hasMedal)
            Get<Image>("RankImg").SetSpriteAuto($"Rank{rank}");
        else
            Get<Text>("RankTxt").Content = rank == Unranked ? "-" : $"{rank}";
    }

    /// <summary>Shows a lamp for each level of the section, and lights as many as the player of this row has won.</summary>
    public void ShowLamps(int lit, int of) => Get<KitMarkRow>("Lamps").Show(lit, of);

    /// <summary>Marks the row as the player's own.</summary>
    public void SetNameActive()
    {
        Get("Own").SetActive(true);
        Get<Image>("img_myAvatarDef").SetSpriteAuto(OwnAvatarSpriteName);
    }
}
