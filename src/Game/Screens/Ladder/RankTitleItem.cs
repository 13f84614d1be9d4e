namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the best three, above the ranking.</summary>
public sealed class RankTitleItem : BaseItem
{
    private readonly RankInfoItem who = new();

    /// <param name="entry">None while nobody knows.</param>
    public void SetData(RankStruct? entry)
    {
        who.SetData(entry?.ext);
        Get<Text>("text_num").Content = $"{entry?.score ?? 0}";
    }

    protected override void InitializeComponent() => who.InstantiateNoNewItem(Get("RankInfoItem"));
}
