namespace Proj_pavik;

/// <summary>What a reminder says; both are keys of texts.</summary>
public sealed class NotifyItemSetDataConfig : BaseConfig
{
    public int id;
    public string titleString = "";
    public string contentString = "";

    public override object UniqueID => id;
}
