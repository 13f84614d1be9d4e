namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of a buff that works on the ship, with its picture and name, and how much of it is left.</summary>
/// <param name="names">The parent of all names, which are drawn above the pictures.</param>
public sealed class BuffItem(Transform names) : BaseItem
{
    private const int TrialBuff = 1065;

    private Text name = null!;
    private Image icon = null!;
    private Image progressImage = null!;
    private Image background = null!;
    private NumberText countText = null!;
    private SceneObject countView = null!;

    /// <summary>The buff that is shown, or null while the cell is free.</summary>
    public HighAction? Buff { get; private set; }

    /// <summary>Whether the buff lasts for a fixed time.</summary>
    public bool IsNeedUpdate { get; private set; }

    private bool HasUseCount => !IsNeedUpdate && Buff?.ConsumeTime != 0;

    public void SetItemData(HighAction buff)
    {
        if (Buff?.id == buff.id)
            return;
        Buff = buff;
        IsNeedUpdate = buff.buffDurationType == BuffDurationType.FixTime;
        gameObject.SetActive(true);
        progressImage.SceneObject.SetActive(IsNeedUpdate);
        countView.SetActive(HasUseCount);
        var isTrial = buff.id == TrialBuff;
        name.Color = isTrial ? ColorConst.TrialBuff : ColorConst.NormalBuff;
        name.Content = LangText.GetText(buff.name);
        name.SceneObject.SetActive(true);
        background.SetSpriteAuto(isTrial ? "zhandou_buff_ditu2" : "zhandou_buff_ditu");
        progressImage.SetSpriteAuto(isTrial ? "zhandou_buff_daojishi2" : "zhandou_buff_daojishi");
        icon.SetSpriteAuto(buff.icon);
    }

    public void UpdateBuffTime()
    {
        if (Buff is null)
            return;
        if (IsNeedUpdate)
            // The progress of a buff without an end stays full.
            progressImage.FillAmount = Buff.Duration > 0 ? Buff.LeftTime / Buff.Duration : 1;
        else if (HasUseCount)
            countText.Show((int)Buff.Duration);
    }

    public void ClearItemData()
    {
        Buff = null;
        progressImage.FillAmount = 1;
        progressImage.SceneObject.SetActive(false);
        countView.SetActive(false);
        name.SceneObject.SetActive(false);
        gameObject.SetActive(false);
    }

    protected override void InitializeComponent()
    {
        name = Get<Text>("BuffName");
        name.Transform.SetParent(names, keepWorld: false);
        icon = Get<Image>("Icon");
        progressImage = Get<Image>("Progress");
        background = Get<Image>("BG");
        countView = Get("Count");
        countText = new NumberText(Get<Text>("Count"));
    }
}
