using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The place where an emoji of a player appears for a second. Emojis that arrive during this second are ignored.</summary>
internal sealed class EmojiBubble(SceneObject bubble, EmojiItem face)
{
    private const float DisplaySeconds = 1;

    private bool isShowing;

    public IEnumerator Show(int emoji)
    {
        if (isShowing || !SurPvpEmojiConfigDictionary.Contain(emoji))
            yield break;
        isShowing = true;
        face.ShowEmoji(emoji);
        bubble.SetActive(true);
        yield return Wait.Seconds(DisplaySeconds);
        isShowing = false;
        bubble.SetActive(false);
    }
}
