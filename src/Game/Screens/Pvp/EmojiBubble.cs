using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Where a player's face comes up for a second. Others that come meanwhile are dropped.</summary>
internal sealed class EmojiBubble(SceneObject bubble, EmojiItem face)
{
    private const float Seconds = 1;

    private bool isShowing;

    public IEnumerator Show(int emoji)
    {
        if (isShowing || !SurPvpEmojiConfigDictionary.Contain(emoji))
            yield break;
        isShowing = true;
        face.ShowEmoji(emoji);
        bubble.SetActive(true);
        yield return Wait.Seconds(Seconds);
        isShowing = false;
        bubble.SetActive(false);
    }
}
