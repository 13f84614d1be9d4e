using static Proj_pavik.PvpMatchControl;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows the players of a match.
/// The opponent's record comes from another device: its name must not act as markup, and its picture may not exist.
/// </summary>
internal static class MatchPlayerView
{
    /// <summary>Writes name, face and flag into these outlets.</summary>
    public static void ShowPlayer(this UIObject window, PvpPlayerData? player, string name, string face, string? flag = null)
    {
        var label = window.Get<Text>(name);
        label.SupportsRichText = false;
        label.Content = BotRankHelper.GetDisplayName(player?.nickName ?? "");
        var picture = (PlayerAvatarDictionary.GetParam(player?.avatar ?? 0) ?? PlayerAvatarDictionary.GetParamList().FirstOrDefault())?.avatarSprite ?? "";
        var pilot = PilotShowConfigDictionary.GetParamList().FirstOrDefault(row => row.PilotIcon == picture);
        window.Get<KitFace>(face).Show(picture, pilot is null ? "" : $"Pilots/{pilot.PilotPic}");
        if (flag is not null)
            window.Get<Image>(flag).SetSpriteAuto(BotRankHelper.GetFlagName(player?.flag ?? ""));
    }

    /// <summary>Writes the rank of a ranked score into these outlets.</summary>
    public static void ShowRank(this UIObject window, int score, string name, string icon)
    {
        if (GetRankConfigByScore(score) is not { } rank)
            return;
        window.Get<Text>(name).Content = LangText.GetText(rank.Name);
        window.Get<Image>(icon).SetSpriteAuto(rank.Icon);
    }
}
