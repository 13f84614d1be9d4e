namespace Proj_pavik;

/// <summary>A skill by its name and what it does.</summary>
public sealed class SkillItem : Component
{
    public Text? nameText;
    public LangText? desText;

    /// <param name="icon">Shown by no template.</param>
    /// <param name="description">A text's key, or the words themselves.</param>
    public void SetSkill(string? icon, string? nameKey, string description)
    {
        nameText?.Content = LangText.GetText(nameKey);
        desText?.Key = description;
    }

    public void SetSkill(EquipmentBuff buff) => SetSkill(buff.icon, buff.name, buff.des);

    /// <summary>Also makes room for all of the name and the description.</summary>
    /// <returns>By how much the item has grown.</returns>
    public float SetSkillWithoutBestFit(EquipmentBuff buff)
    {
        SetSkill(buff);
        return Grow(nameText?.PreferredHeight ?? 0);
    }

    /// <summary>Also makes room for all of the description.</summary>
    /// <inheritdoc cref="SetSkill(string, string, string)"/>
    /// <returns>By how much the item has grown.</returns>
    public float SetSkillWithoutBestFit(string? icon, string? nameKey, string description)
    {
        SetSkill(icon, nameKey, description);
        return Grow(0);
    }

    public float GetBuffSizeY() => SceneObject.RectTransform.Height;

    private float Grow(float nameHeight)
    {
        if (desText?.GetComponent<Text>() is not { } words)
            return 0;
        // Or the language would decide once more, at the first frame.
        desText.AutoBestFit = words.BestFit = false;
        var height = words.PreferredHeight + nameHeight;
        words.RectTransform.Height = height;
        SceneObject.RectTransform.Height += height;
        return height;
    }
}
