namespace Proj_pavik;

/// <summary>Leads from home to a surprise gift while there is one.</summary>
public sealed class LTGiftPackEntry : HomeEntry
{
    private const int OnlyPlace = 0;

    public CountdownText Txt_LTGiftPack0 = null!;

    // One that was won comes by itself first.
    protected override bool IsOpen => LTGiftPackControl.I.GetGiftPackByID(OnlyPlace) is not null && PlayDataControl.I.GetData(StrConst.LTGiftPackFirstShowPrefix + OnlyPlace) == 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        Txt_LTGiftPack0.CountdownKey = LTGiftPackControl.CountdownOf(OnlyPlace);
    }

    public override void Open() => LTGiftPackControl.I.ShowLTGiftPack(OnlyPlace);
}
