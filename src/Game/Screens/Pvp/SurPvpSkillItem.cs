namespace Proj_pavik.UI.MainMenu;

/// <summary>An interference that the player can choose during a survival match, to disturb the opponent.</summary>
public sealed class SurPvpSkillItem : Component
{
    public Button Btn_Skill = null!;
    public Image Img_Skill = null!;
    public Text Txt_Name = null!;
    public SceneObject SelectEff = null!;

    private Action<int>? onChosen;

    /// <summary>The id of the interference, or 0 if the cell shows none.</summary>
    public int SkillId { get; private set; }

    /// <param name="onChosen">Called with this id when the player has chosen the interference.</param>
    public void SetData(int skillId, Action<int> onChosen)
    {
        SkillId = skillId;
        this.onChosen = onChosen;
        var row = InterpereBuffConfigDictionary.GetParam(skillId);
        SceneObject.SetActive(row is not null);
        SelectEff.SetActive(false);
        if (row is null)
            return;
        Img_Skill.SetSpriteAuto(row.BuffIcon);
        Txt_Name.Content = LangText.GetText(row.BuffName);
    }

    /// <param name="digit">The number key that does the same as a tap.</param>
    public void SetNumberKey(int digit) => GetComponentInChildren<ButtonHotkey>(includeInactive: true)?.SetDigit(digit);

    protected override void OnCreated() => Btn_Skill.AddClick(OnSkillClick);

    // The effect plays once and then hides itself.
    private void OnSkillClick()
    {
        SelectEff.SetActive(false);
        SelectEff.SetActive(true);
        onChosen?.Invoke(SkillId);
    }
}
