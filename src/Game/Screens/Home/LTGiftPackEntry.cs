namespace Proj_pavik;

/// <summary>The button on the home screen that leads to a surprise gift. It is shown as long as the gift can be had.</summary>
public sealed class LTGiftPackEntry : HomeEntry
{
    private const int OnlyPackIndex = 0;

    public CountdownText Txt_LTGiftPack0 = null!;

    // A new gift first opens by itself. The home screen shows this button only after that.
    protected override bool IsAvailable
        => LTGiftPackControl.I.GetGiftPackByID(OnlyPackIndex) is not null && PlayDataControl.I.GetData(StrConst.LTGiftPackFirstShowPrefix + OnlyPackIndex) == 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        Txt_LTGiftPack0.CountdownKey = LTGiftPackControl.GetCountdownKey(OnlyPackIndex);
    }

    public override void Open() => LTGiftPackControl.I.ShowLTGiftPack(OnlyPackIndex);
}
