namespace Proj_pavik;

/// <summary>The title and the text of a reminder, both as keys of localised texts.</summary>
public sealed class NotifyItemSetDataConfig : BaseConfig
{
    public int id;
    public string titleString = "";
    public string contentString = "";

    public override object UniqueID => id;
}
