namespace Proj_pavik;

/// <summary>Shows the name and the description of a skill.</summary>
public sealed class SkillItem : Component
{
    public Text? nameText;
    public LangText? desText;

    /// <param name="icon">Not used: no template shows it.</param>
    /// <param name="description">The key of a localised text, or the words themselves.</param>
    public void SetSkill(string? icon, string? nameKey, string description)
    {
        nameText?.Content = LangText.GetText(nameKey);
        desText?.Key = description;
    }

    public void SetSkill(EquipmentBuff buff) => SetSkill(buff.icon, buff.name, buff.des);

    /// <summary>Shows a skill, and makes the item high enough for the whole name and description.</summary>
    /// <returns>By how much the item has grown.</returns>
    public float SetSkillWithoutBestFit(EquipmentBuff buff)
    {
        SetSkill(buff);
        return GrowToFitText(nameText?.PreferredHeight ?? 0);
    }

    /// <summary>Shows a skill, and makes the item high enough for the whole description.</summary>
    /// <inheritdoc cref="SetSkill(string, string, string)"/>
    /// <returns>By how much the item has grown.</returns>
    public float SetSkillWithoutBestFit(string? icon, string? nameKey, string description)
    {
        SetSkill(icon, nameKey, description);
        return GrowToFitText(0);
    }

    public float GetBuffSizeY() => SceneObject.RectTransform.Height;

    private float GrowToFitText(float nameHeight)
    {
        if (desText?.GetComponent<Text>() is not { } words)
            return 0;
        // AutoBestFit would switch BestFit on again at the first frame, depending on the language.
        desText.AutoBestFit = words.BestFit = false;
        var height = words.PreferredHeight + nameHeight;
        words.RectTransform.Height = height;
        SceneObject.RectTransform.Height += height;
        return height;
    }
}
