namespace Proj_pavik;

/// <summary>A row of the <see cref="RankList"/>, with a rank and the name of the player or bot who has it.</summary>
public sealed class RankingItem : Component
{
    private static readonly Color OthersTextColor = Color.FromBytes(231, 204, 154);

    public Text RankText = null!;
    public Image FlagIcon = null!;
    public Text userID = null!;

    public void SetData(int rank, BotConfig who)
    {
        RankText.Content = $"{rank}";
        userID.Content = who.NPCName;
        FlagIcon.SetSpriteAuto(BotRankHelper.GetFlagName(who.Flag));
    }

    public void SetPlayerItemData(int rank) => SetData(rank, BotRankHelper.GetMyConfig());

    /// <summary>Marks the row as the player's, and draws it above its neighbours.</summary>
    public void SetPlayerItem()
    {
        ApplyStyle("paihangbang-tiao-2", Color.White, Color.White);
        Transform.MoveToLastSibling();
    }

    /// <param name="index">The index of the row. Every second row has no background.</param>
    public void SetNormalItem(int index)
    {
        ApplyStyle("paihangbang-tiao", Color.White.WithAlpha(index % 2 == 0 ? 1 : 0), OthersTextColor);
        Transform.LocalScale = Vector3.One;
    }

    private void ApplyStyle(string sprite, Color ground, Color words)
    {
        var image = GetComponent<Image>()!;
        image.SetSpriteAuto(sprite);
        image.Color = ground;
        RankText.Color = words;
        userID.Color = words;
    }
}
