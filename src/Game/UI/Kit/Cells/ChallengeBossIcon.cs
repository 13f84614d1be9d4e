namespace Proj_pavik;

/// <summary>The face of a boss, or his shape as long as his mission is not won.</summary>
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
