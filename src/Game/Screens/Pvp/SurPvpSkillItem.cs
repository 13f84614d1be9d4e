namespace Proj_pavik.UI.MainMenu;

/// <summary>A way to disturb the opponent, to be chosen in the middle of the fight.</summary>
public sealed class SurPvpSkillItem : Component
{
    public Button Btn_Skill = null!;
    public Image Img_Skill = null!;
    public Text Txt_Name = null!;
    public SceneObject SelectEff = null!;

    private Action<int>? onChosen;

    /// <summary>A row of the interferences; 0 for none.</summary>
    public int SkillId { get; private set; }

    /// <param name="onChosen">Gets the row's number.</param>
    public void SetData(int skillId, Action<int> onChosen)
    {
        (SkillId, this.onChosen) = (skillId, onChosen);
        var row = InterpereBuffConfigDictionary.GetParam(skillId);
        SceneObject.SetActive(row is not null);
        SelectEff.SetActive(false);
        if (row is null)
            return;
        Img_Skill.SetSpriteAuto(row.BuffIcon);
        Txt_Name.Content = LangText.GetText(row.BuffName);
    }

    /// <param name="digit">Presses it as a finger does.</param>
    public void ChooseKey(int digit) => GetComponentInChildren<ButtonKey>(includeInactive: true)?.Choose(digit);

    protected override void OnCreated() => Btn_Skill.AddClick(OnSkillClick);

    // Its light flares once and is gone by itself.
    private void OnSkillClick()
    {
        SelectEff.SetActive(false);
        SelectEff.SetActive(true);
        onChosen?.Invoke(SkillId);
    }
}
