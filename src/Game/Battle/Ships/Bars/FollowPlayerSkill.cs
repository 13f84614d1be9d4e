namespace Proj_pavik;

/// <summary>A skill's button; its window calls what is to happen every frame.</summary>
public sealed class FollowPlayerSkill : Component
{
    /// <summary>Stays at the player's ship.</summary>
    public bool Follow;

    public Button? FPSkill_Btn;

    /// <summary>Empties while the skill recovers.</summary>
    public Image? FPSkill_Mask;

    /// <summary>Has one image below it for each use.</summary>
    public RectTransform? SkillTrans;

    public SceneObject? FullEffect;
    public SceneObject? GuideEffect;
    public SceneObject? Enable;
    public SceneObject? Disable;
    public Text? text;

    /// <summary>From the player's ship.</summary>
    public Vector3 offset;

    public void SetData(Action onUsed, float coolDownSeconds) { }

    public void RefreshSkillNum(int uses) { }

    /// <summary>Begins to recover.</summary>
    public void ResetCD() { }

    /// <summary>To be called every frame, as is <see cref="RefreshPos"/>.</summary>
    public void RefreshSkill() { }

    public void RefreshPos() { }

    public void SwitchGuide(bool isShown) { }
}
