namespace Proj_pavik.UI.MainMenu;

/// <summary>An emoji that a player has sent, drawn in a bubble or alone.</summary>
public sealed class EmojiItem : Component
{
    public SceneObject Img_Bg = null!;
    public Image Img_Emoji = null!;
    public Image Img_Single = null!;

    public void ShowEmoji(int emoji)
    {
        if (SurPvpEmojiConfigDictionary.GetParam(emoji) is not { } row)
            return;
        var isInBubble = row.Type == 0;
        Img_Bg.SetActive(isInBubble);
        Img_Single.SceneObject.SetActive(!isInBubble);
        (isInBubble ? Img_Emoji : Img_Single).SetSpriteAuto(row.icon);
    }
}
