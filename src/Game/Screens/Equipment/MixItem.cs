namespace Proj_pavik;

/// <summary>Shows one of the two pieces of a merge, with its name and its attributes.</summary>
public sealed class MixItem : Component
{
    public KitCell cell = null!;
    public Text infoNameTxt = null!;
    public Text[] PropTxts = [];

    public void InitItem(EquipmentRunTimeData piece)
    {
        var row = piece.equipment;
        infoNameTxt.Content = LangText.GetText(row.name);
        infoNameTxt.Color = ColorConst.GetColorByRare(row.Rare);
        for (var i = 0; i < PropTxts.Length; i++)
            PropTxts[i].Content = i < row.BaseProperties.Length ? row.BaseProperties[i].ToString(plus: true) : "";
        cell.Show(row.Rare, row.icon, "");
    }
}
