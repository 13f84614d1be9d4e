namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows what the player must do before boxes of a kind contain better things. Opened with the box's row (SupplyInfo).</summary>
public sealed class EquipBoxRuleUI : UIOrderBase
{
    public EquipBoxRuleUI() => Weight = 60;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        var contents = GetArg<SupplyInfo>(0)?.Extention ?? [];
        Get<LargeDrawing>("Box").Show(contents.Select(static id => BoxRuleDictionary.GetParam(id)).FirstOrDefault()?.BoxDrawing ?? "");
        // The first contents need nothing from the player, so they aren't listed.
        var pools = contents.Select(static id => SupplyInfoExDictionary.GetParam(id)).OfType<SupplyInfoEx>().Where(static pool => pool.TimeLimit != 0);
        Cells<EqBoxRuleItem>("item_Content").Show(pools, static (cell, pool) => cell.SetData(pool));
    }
}
