namespace Proj_pavik;

/// <summary>Shows the face of a boss, or only its dark shape until the player has won the boss's mission.</summary>
public sealed class ChallengeBossIcon : Component
{
    public Image BossIcon = null!;
    public Image Lock = null!;
    public Image IconGray = null!;

    private string iconName = "";

    public void SetData(string icon, bool isPassed)
    {
        iconName = icon;
        ShowBossIcon(isPassed);
    }

    public void ShowBossIcon(bool isPassed)
    {
        if (iconName.Length == 0)
            return;
        foreach (var image in (ReadOnlySpan<Image>)[BossIcon, Lock, IconGray])
            image.SetSpriteAuto(iconName);
        Lock.SceneObject.SetActive(!isPassed);
        BossIcon.SceneObject.SetActive(isPassed);
    }
}
