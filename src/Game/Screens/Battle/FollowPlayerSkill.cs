using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The button of a skill. Its window has to call <see cref="RefreshSkill"/> and <see cref="RefreshPos"/> every frame.</summary>
public sealed class FollowPlayerSkill : Component
{
    private static readonly Color DisabledTextColor = Color.FromBytes(179, 179, 179);

    /// <summary>Whether the button follows the player's ship.</summary>
    public bool Follow;

    public Button? FPSkill_Btn;

    /// <summary>The cover over the button, which shrinks while the skill recovers.</summary>
    public Image? FPSkill_Mask;

    /// <summary>The parent of the images that show how many uses are left, one for each use.</summary>
    public RectTransform? SkillTrans;

    public SceneObject? FullEffect;
    public SceneObject? GuideEffect;
    public SceneObject? Enable;
    public SceneObject? Disable;

    /// <summary>The text with the seconds until the skill has recovered.</summary>
    public Text? text;

    /// <summary>The position of the button relative to the player's ship, if the button follows the ship.</summary>
    public Vector3 offset;

    private readonly List<Image> skillIcons = [];
    private NumberText? cooldownText;
    private float coolDownTime;
    private float cdElapsed;
    private bool isCooling;
    private int skillNum = -1;
    private Vector3 lastPlayerPos;

    public void SetData(Action onUsed, float coolDownSeconds)
    {
        coolDownTime = coolDownSeconds;
        isCooling = false;
        cooldownText = text is null ? null : new NumberText(text, "#");
        FPSkill_Btn?.AddClick(onUsed);
        FPSkill_Btn?.IsInteractable = false;
        skillIcons.Clear();
        for (var place = SkillTrans?.FirstChild; place is not null; place = place.NextSibling)
            if (place.GetComponent<Image>() is { } icon)
                skillIcons.Add(icon);
    }

    public void RefreshSkillNum(int uses)
    {
        if (uses == skillNum)
            return;
        skillNum = uses;
        Enable?.SetActive(uses > 0);
        Disable?.SetActive(uses < 1);
        text?.Color = uses > 0 ? Color.White : DisabledTextColor;
        for (var i = 0; i < skillIcons.Count; i++)
        {
            skillIcons[i].Color = i < uses ? ColorConst.White : ColorConst.HalfGray;
            skillIcons[i].SceneObject.SetActive(i < uses);
        }
    }

    /// <summary>Starts the time that the skill needs to recover.</summary>
    public void ResetCD()
    {
        isCooling = true;
        cdElapsed = 0;
    }

    /// <summary>Updates the button and the time until the skill has recovered.</summary>
    public void RefreshSkill()
    {
        if (skillNum <= 0)
        {
            isCooling = false;
            FullEffect?.SetActive(false);
            return;
        }

        if (isCooling && cdElapsed < coolDownTime)
        {
            cdElapsed += Time.Delta;
            FPSkill_Mask?.FillAmount = 1 - cdElapsed / coolDownTime;
            cooldownText?.Show((int)MathF.Ceiling(coolDownTime - cdElapsed));
            FullEffect?.SetActive(false);
            return;
        }

        isCooling = false;
        FPSkill_Mask?.FillAmount = 0;
        cooldownText?.Show(0);
        FPSkill_Btn?.IsInteractable = true;
        FullEffect?.SetActive(true);
    }

    public void RefreshPos()
    {
        if (!Follow || !SceneObject.ActiveInHierarchy || GlobalConstData.BattleSceneCamera is not { } camera || GlobalConstData.SceneCanvas is not { } canvas)
            return;
        var position = StageDataManager.GetPlayerPos();
        if (position == lastPlayerPos)
            return;
        lastPlayerPos = position;
        var point = camera.WorldToScreen(position + offset);
        Transform.LocalPosition = new Vector3(TransformTools.ScreenToCanvas(canvas, new Vector2(point.X, point.Y)), 0);
    }

    public void SwitchGuide(bool isShown) => GuideEffect?.SetActive(isShown);
}
